using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Arena.Pvp;

public sealed class PvpBattleTabPresenter : PanelBase<PvpBattleTab>
{
    [SceneField] PvpOpponentListPresenter _opponentList = null!;
    [SceneField] PvpDailyChestsPresenter _dailyChests = null!;
    [SceneField] LocalizableText _cycleLabel = null!, _seasonLabel = null!, _cycleTimer = null!, _seasonTimer = null!, _winStreakNote = null!;
    [SceneField] Text _winStreakPercent = null!;
    [SceneField] SignButton _winStreakInfo = null!;
    [SceneField] Image _season = null!;
    [SceneField] LeagueBadge _currentLeague = null!, _nextLeague = null!;
    [SceneField] LeagueProgressBarPresenter _arenaProgress = null!;
    [SceneField] WinStreakFires _fires = null!;
    [SceneField] NewWeekBanner _newWeekBanner = null!;
    [SceneField] LessonPointer _pointer = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] IAssets _assets = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.OpponentList, _opponentList);
        RegisterPresenter(model => model.DailyChestsPanel, _dailyChests);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_winStreakInfo.Subscribe(Model.ShowWinStreakInfo));
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "pvp-end-cycle-timer",
            Condition = time => Model.Standing.CurrentCycleEndTimestamp is > 0 and var end && end < time,
            OnTick = ShowTimes,
        }));
        var seen = Model.Seen ?? Now;
        _fires.Reset(Model.MaxWinStreak, seen.Streak);
        _arenaProgress.Reset(seen.League, seen.Points);
        Model.OnNewCycleStarted += _newWeekBanner.Show;
        Model.Lesson.OnTutorialStateChange += PointAt;
        Follow(Model, Refresh);
    }

    public override void Activate()
    {
        base.Activate();
        Model.Welcome().Forget();
    }

    protected override void UnbindModel()
    {
        Model.OnNewCycleStarted -= _newWeekBanner.Show;
        Model.Lesson.OnTutorialStateChange -= PointAt;
        PointAt(PvpBattleTabTutorialState.NONE);
    }

    void PointAt(PvpBattleTabTutorialState state)
    {
        _opponentList.CanScroll = state == PvpBattleTabTutorialState.NONE;
        var target = state switch
        {
            PvpBattleTabTutorialState.RANK => _currentLeague.Object,
            PvpBattleTabTutorialState.POINTS => _arenaProgress.Object,
            PvpBattleTabTutorialState.POINTS_INCREASE => _opponentList.First?.Object,
            PvpBattleTabTutorialState.FIGHT => _opponentList.First?.FightButton,
            _ => null,
        };
        _pointer.PointAt(target, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER, beside: state == PvpBattleTabTutorialState.FIGHT ? null : target);
    }

    (string League, int Points, int Streak) Now => (Model.Standing.CurrentLeagueId, Model.Standing.CurrentRankingPoints, Model.Standing.WinStreakLevel);

    void Refresh()
    {
        var standing = Model.Standing;
        _currentLeague.Setup(standing.CurrentLeagueId);
        _nextLeague.Object.SetActive(Model.NextLeague != null);
        if (Model.NextLeague is { } next) _nextLeague.Setup(next.Id);
        _cycleLabel.SetParameters([$"{standing.CurrentCycleNumber + 1}"]);
        _seasonLabel.IDS = $"pvp.{standing.CurrentSeasonId}.label";
        _season.SetSprite(_assets.Get<Sprite>(standing.CurrentSeasonViewId));
        _winStreakPercent.Value = _texts.FormatAsPercent(Model.WinStreakPercent, withSign: true);
        _winStreakNote.SetIdsWithParams(standing.WinStreakLevel switch { 0 => "pvp.win_streak.none", 1 => "pvp.win_streak.one", _ => "pvp.win_streak.note" },
            $"{standing.WinStreakLevel}");
        _fires.Streak = standing.WinStreakLevel;
        _arenaProgress.Setup(standing.CurrentLeagueId, standing.CurrentRankingPoints);
        Model.Seen = Now;
        ShowTimes(_clock.CurrentServerTime);
    }

    void ShowTimes(long now)
    {
        _cycleTimer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.Standing.CurrentCycleEndTimestamp - now), 2)]);
        _seasonTimer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.Standing.CurrentSeasonEndTimestamp - now), 2)]);
    }
}
