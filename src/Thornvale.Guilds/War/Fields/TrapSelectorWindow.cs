using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Guilds.War;

/// <summary>Which trap lies under a squad. It answers with the trap's id, with an empty text for none, with <see cref="Shop"/>, or with null when all stays as it is.</summary>
public sealed class TrapSelectorWindow(WindowStack windowStack, GuildWarService war, WarSquad squad) : IQuestion<string>
{
    public const string Shop = "shop";
    /// <summary>Where the war's shop sells traps.</summary>
    public const int ShopTab = 2;

    public string Current => squad.Trap?.Name ?? "";

    /// <summary>With how many of each are left.</summary>
    public IReadOnlyList<(Trap Trap, int Left)> Traps { get; } = [.. war.GetTraps().Select(trap => (trap, war.GetPossibleToUseTrapCount(trap, squad.Id)))];

    /// <summary>The same again takes it up.</summary>
    public Task Choose(string trap) => windowStack.Answer(this, trap == Current ? "" : trap);
    public Task OpenShop() => windowStack.Answer(this, Shop);
    public Task Close() => windowStack.Close(this);
}
