using Thornvale.Client.Analytics;
using Thornvale.Battles.Window.MultiBattle;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Tests.Window;

/// <summary>Battles that repeat by themselves, shown and not shown.</summary>
public sealed class BattleSeriesTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly Run _run = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Go on", true)]
    [InlineData("End it", false)]
    public void A_run_of_battles_ends_when_the_player_confirms_it(string answer, bool goesOn)
    {
        var autoPlay = true;
        var indicator = new MultiBattleIndicator(_run, _game.Windows, _game.App.Get<AnalyticsManager>(), () => autoPlay = false);
        _game.Do(() => indicator.FinishMultiBattleActionAsync().Forget());
        _game.Run(1);
        _game.Click(answer);
        _game.Run(1);
        Assert.Equal((goesOn, goesOn, goesOn ? 0 : 1), (_run.IsActive, autoPlay, _run.SummariesShown));
    }

    [Theory]
    [InlineData(false, false, "Continue")]
    [InlineData(true, false, "Continue")]
    [InlineData(true, true, "Statistics 0")]
    public void A_series_that_is_not_shown_tells_how_it_goes(bool inRun, bool wantsStatistics, string end)
    {
        (_run.IsActive, _run.WantsStatistics) = (inRun, wantsStatistics);
        var series = new Series();
        _game.Do(() => _game.Panels.SwitchTo(new SpeedBattlePanel(new(series, series), _game.App.Get<GameConfig>(), _game.Game.Loop, _run)).Forget());
        _game.Until(() => series.Started);
        Assert.Contains("Won", _game.Texts());
        _game.Until(() => _game.Texts().Contains("Fighting for 3 s"));
        _game.Do(series.End);
        _game.Do(series.End);
        Assert.Equal([end], series.Answers);
    }

    sealed class Run : IMultiBattleService
    {
        public int SummariesShown;
        public bool WantsStatistics;
        public bool IsActive { get; set; } = true;
        public int CurrentBattle => 2;
        public int MaxBattles => 5;

        public void Reset() => IsActive = false;

        public Task<bool> ShowSummary(bool offerStatistics)
        {
            SummariesShown++;
            return Task.FromResult(WantsStatistics);
        }
    }

    sealed class Series : ISpeedBattleSession, ISpeedBattlePanelMediator
    {
        static readonly long s_start = new DateTimeOffset(2030, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        public readonly List<string> Answers = [];
        public event Action? OnBattleStageChanged;
        public bool Started;
        public bool IsCompleted { get; private set; }
        public bool IsAborting => false;
        public bool IsStoppingBattle => false;

        public void StartSessions()
        {
            Started = true;
            OnBattleStageChanged?.Invoke();
        }

        public void End()
        {
            IsCompleted = true;
            OnBattleStageChanged?.Invoke();
        }

        public void AbortSession() { }
        public void AbortBattle() { }
        public IReadOnlyList<SpeedBattleState> GetSessionsState() =>
            [new(0, SpeedBattleStatus.COMPLETED, Result: BattleStatus.WON), new(1, SpeedBattleStatus.RUNNING, s_start)];

        public bool TryGetCurrentRunningBattleStartTimestamp(out long start)
        {
            start = s_start;
            return true;
        }

        public void Continue() => Answers.Add("Continue");
        public void ShowBattleStats(int battleIndex) => Answers.Add($"Statistics {battleIndex}");
    }
}
