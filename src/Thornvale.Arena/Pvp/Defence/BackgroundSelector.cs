using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>The places where a defence can fight: the player's own, and those that he can buy. He sees his team there before he decides.</summary>
public sealed class BackgroundSelector(PvpArena arena, GameConfig config, WindowStack windowStack, NotEnoughResources notEnough,
    ItemLooks looks, LocalizationManager texts, AnalyticsManager analytics) : IQuestion<bool>, IChanges
{
    public event Action? OnChange;

    /// <summary>Where the player looks at his team now.</summary>
    public string Previewed { get; private set; } = arena.Current.DefenseBackground;

    /// <summary>His own first. A place that he buys stays where it is in the list.</summary>
    public IReadOnlyList<DefenseBackgroundConfig> Slots => field ??=
        [.. config.DefenseBackgroundsConfig.Where(place => place.AvailableToBuy || IsUnlocked(place)).OrderByDescending(IsUnlocked)];

    public bool IsUnlocked(DefenseBackgroundConfig place) => arena.Current.AvailableDefenseBackgrounds.Contains(place.Background);
    public bool IsPreviewed(DefenseBackgroundConfig place) => place.Background == Previewed;
    public bool IsActive(DefenseBackgroundConfig place) => arena.Current.DefenseBackground == place.Background;

    /// <summary>Regions are called as on the map.</summary>
    public string NameOf(DefenseBackgroundConfig place) => config.HexMapsConfig.GetHexMapConfig(place.Background) == null ? $"pvp.place.{place.Background}"
        : LocalizationHelper.RegionName(place.Background);

    /// <summary>The first click shows the team there, the next one lets it stay. Before, the place must be bought.</summary>
    public Task<Result> Choose(DefenseBackgroundConfig place)
    {
        if (!IsUnlocked(place)) return Unlock(place);
        if (IsPreviewed(place)) return Move(place);
        Previewed = place.Background;
        Report("Select", place);
        return Task.FromResult(Result.Ok);
    }

    async Task<Result> Move(DefenseBackgroundConfig place)
    {
        var moved = await arena.Current.SetDefenseTeamBackground(place.Background);
        if (!moved.Success) return moved;
        Report("Save", place);
        await Close();
        return moved;
    }

    async Task<Result> Unlock(DefenseBackgroundConfig place)
    {
        var item = new DefenseBackgroundItem { Name = "arena_background", Amount = 1, Background = place.Background };
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "tooltip.arena_background.label",
            Content = new DetailCard(NameOf(place)) { Look = looks.Of(item), Description = texts.GetText("pvp.place.description") },
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Buy(place.CostToUnlock, "pvp.place.buy"),
        });
        if (answer != ConfirmWindow2.ActionType.OPTION_2 || !await notEnough.Covers(place.CostToUnlock, "PVP")) return Result.Ok;
        var bought = await arena.Current.UnlockDefenseBackground(place.Background);
        if (bought.Success) Report("Buy", place);
        return bought;
    }

    void Report(string action, DefenseBackgroundConfig place)
    {
        analytics.Send(analytics.PvpEvents.DefenseBattleground(action, place.Background));
        OnChange?.Invoke();
    }

    public Task Close() => windowStack.Close(this);
}
