using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>
/// Which trap lies under a squad. It answers with the trap's id, with an empty text for none, with <see cref="Shop"/>, or with null when all
/// stays as it is.
/// </summary>
public sealed class TrapSelectorWindow(WindowStack windowStack, ToastManager2 toasts, GuildWarService war, WarSquad squad) : IQuestion<string>
{
    public const string Shop = "shop";
    /// <summary>Where the war's shop sells traps.</summary>
    public const int ShopTab = 2;

    public FieldIdType Field => squad.Field;
    public string Current => squad.Trap?.Name ?? "";

    /// <summary>With how many of each are left.</summary>
    public IReadOnlyList<(Trap Trap, int Left)> Traps { get; } = [.. war.GetTraps().Select(trap => (trap, war.GetPossibleToUseTrapCount(trap, squad.Id)))];

    public (int Left, int Most) Stock => (war.GetPossibleToUseTrapCount(), war.GetTotalTrapsLimit());
    /// <summary>Those that stand on no field yet.</summary>
    public int FreeSquads => war.GetTeamsCount() - war.GetSetTeamsCount();
    public bool HasAny => Current.Length > 0 || Traps.Any(trap => trap.Left > 0);

    public bool IsShopOpen => war.IsShopOpen;

    /// <summary>The same again takes it up.</summary>
    public Task Choose(string trap, int left)
    {
        if (trap == Current || left > 0) return windowStack.Answer(this, trap == Current ? "" : trap);
        toasts.Show(new Toast { Description = "guild_war.trap_selection.not_enough_traps.toast" });
        return Task.CompletedTask;
    }

    public Task OpenShop()
    {
        if (IsShopOpen) return windowStack.Answer(this, Shop);
        toasts.Show(new Toast { Description = "guild_war.traps.cannot_buy_war_description" });
        return Task.CompletedTask;
    }

    public Task Close() => windowStack.Close(this);
}
