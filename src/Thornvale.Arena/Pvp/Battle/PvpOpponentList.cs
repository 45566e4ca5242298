using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>Who can be fought now. Others come free from time to time, and for a price at any moment.</summary>
public sealed class PvpOpponentList(PvpArena arena, GameConfig config, Gamestate gamestate, IServerClock clock, WindowStack windowStack,
    NotEnoughResources notEnough, ApplicationNavigation navigation, LocalizationManager texts, AnalyticsManager analytics,
    PlayerInfoOpener players) : IChanges
{
    bool _ascending;

    public event Action? OnChange;

    public IReadOnlyList<SimpleOpponentInfo> Items { get; private set; } = [];
    /// <summary>The old ones have left, and the new ones are on their way.</summary>
    public bool IsRefreshing { get; private set; }
    public long FreeRefreshTimestamp => arena.Current.FreeRefreshOpponentsTimestamp;
    public bool IsFreeRefreshReady => clock.CurrentServerTime >= FreeRefreshTimestamp;
    public Price RefreshCost => config.PvpBattleConfig.OpponentsRefreshCost;
    public Price BattleCost => config.PvpBattleConfig.BattleConfig.GetPrice();
    public int WinStreakLevel => arena.Current.WinStreakLevel;
    /// <summary>The first fight shall be won: the weakest computed player stands above all.</summary>
    bool IsNew => !gamestate.OnBoardProgress.IsCompleted(ContentType.PVP_INFO);

    public void Update()
    {
        var opponents = arena.Current.Opponents.Values.Where(opponent => opponent.DefenseTeam is { Heroes.Count: > 0 });
        var sorted = _ascending ? opponents.OrderBy(opponent => opponent.ArenaPoints) : opponents.OrderByDescending(opponent => opponent.ArenaPoints);
        var first = IsNew ? opponents.Where(opponent => opponent.ProfileInfo.UserId < 0).MinBy(opponent => opponent.DefenseTeam.TeamPower) : null;
        Items = IsRefreshing ? [] : [.. sorted.OrderByDescending(opponent => opponent == first)];
        OnChange?.Invoke();
    }

    public void Sort()
    {
        _ascending = !_ascending;
        Update();
    }

    public async Task<Result> Refresh()
    {
        if (WinStreakLevel > 0 && !await EndsStreak()) return Result.Ok;
        var isFree = IsFreeRefreshReady;
        if (!isFree && !await notEnough.Covers(RefreshCost, "PVP")) return Result.Ok;
        analytics.Send(analytics.PvpEvents.OpponentsRefresh(isFree, WinStreakLevel));
        IsRefreshing = true;
        Update();
        try { return await arena.Current.RefreshOpponents(isFree); }
        finally
        {
            IsRefreshing = false;
            Update();
        }
    }

    /// <summary>Whoever is on a streak is asked, since new opponents end it.</summary>
    async Task<bool> EndsStreak() => await windowStack.Ask(new GenericContentWindow(windowStack)
    {
        Title = "pvp.win_streak.get_opponents.confirmation_window.title",
        Content = new DetailCard("pvp.win_streak.get_opponents.confirmation_window.streak")
        {
            Look = new(AssetPaths.WinStreakIcon(WinStreakLevel), CreatureRarity.LEGENDARY) { Amount = $"{WinStreakLevel}" },
            Description = texts.GetText("pvp.win_streak.get_opponents.confirmation_window.description", $"{WinStreakLevel}"),
        },
        Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
        Option2 = ButtonConfigHelper.Default("pvp.get_opponents.button"),
    }) == ConfirmWindow2.ActionType.OPTION_2;

    public void Fight(SimpleOpponentInfo opponent) => navigation.StartPvpBattle(new()
    {
        Enemy = opponent,
        OnboardingTeamSelection = !gamestate.OnBoardProgress.IsCompleted(ContentType.PVP_TABS),
    });

    public void ShowDetails(SimpleOpponentInfo opponent) => players.Open(opponent, "Battle");
}
