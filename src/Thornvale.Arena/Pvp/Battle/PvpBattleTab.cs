using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>Where the player stands, what his streak is worth, and whom he can fight. What he has won meanwhile is given to him first.</summary>
public sealed class PvpBattleTab(PvpArena arena, PvpService service, PvpOpponentList opponents, DailyArenaChestsPanel chests, PvpInfoLesson lesson,
    LeagueRewards rewards, SignalBus signals, WindowStack windowStack, MainLoop loop) : SelectableModelBase, IPvpTab, IChanges
{
    bool _isShown, _isWelcoming;
    /// <summary>The server refuses for now. The next visit tries again.</summary>
    bool _hasRefused;

    public event Action? OnChange;
    /// <summary>A new week or a new season, by the key of its title.</summary>
    public event Action<string>? OnNewCycleStarted;

    public PvpTab Tab => PvpTab.BATTLE;
    public PvpOpponentList OpponentList { get; } = opponents;
    public DailyArenaChestsPanel DailyChestsPanel { get; } = chests;
    public PvpInfoLesson Lesson { get; } = lesson;

    public IPvpArena Standing => arena.Current;
    public LeagueConfig? NextLeague => arena.NextLeague;
    public float WinStreakPercent => arena.WinStreakBonus;
    /// <summary>The longest streak that counts.</summary>
    public int MaxWinStreak => service.GetWinStreakPercentsPerLevel().Count - 1;

    /// <summary>What the player has seen: his next visit shows what has changed since.</summary>
    public (string League, int Points, int Streak)? Seen { get; set; }

    public override void Selected()
    {
        _hasRefused = false;
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Update));
        Update();
    }

    public Task ShowWinStreakInfo() =>
        windowStack.Push(new WinStreakInfoWindow(windowStack, Standing.WinStreakLevel, service.GetWinStreakPercentsPerLevel()), CancelOnDeselect());

    void Update()
    {
        OpponentList.Update();
        OnChange?.Invoke();
        if (_isShown) Welcome().Forget();
    }

    /// <summary>The player sees the tab: first he gets what he has won, then he is told what has begun.</summary>
    public async Task Welcome()
    {
        _isShown = true;
        if (_isWelcoming || _hasRefused) return;
        _isWelcoming = true;
        try
        {
            _hasRefused = !await rewards.Open(CancelOnDeselect());
            if (_hasRefused || !_isShown || Standing.IsBreak) return;
            if (Standing is { IsNewSeasonStarted: true } or { IsNewCycleStarted: true })
            {
                OnNewCycleStarted?.Invoke(Standing.IsNewSeasonStarted ? "pvp.new_season_banner.title" : "pvp.new_week_banner.title");
                _hasRefused = !(await Standing.MarkNewCycleAsSeen()).Success;
            }
            await loop.NextFrame(); // whoever comes back for the end of the lesson is shown an opponent at once
            if (_isShown) Lesson.Begin();
        }
        finally { _isWelcoming = false; }
    }

    public override void Deselected()
    {
        _isShown = false;
        Lesson.End();
        base.Deselected();
    }
}
