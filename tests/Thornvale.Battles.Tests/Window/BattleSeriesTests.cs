using Thornvale.Battles.Modes;
using Thornvale.Battles.Window.MultiBattle;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Shared;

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
        var mode = new Mode(_game);
        Show(mode, 2);
        _game.Until(() => mode.Started == 1);
        _game.Until(() => _game.Texts().Contains("Fighting for 3 s"));
        mode.Answer();
        _game.Until(() => mode.Started == 2);
        Assert.Contains("Won", _game.Texts());
        mode.Answer();
        _game.Until(() => mode.Ends.Count > 0);
        Assert.Equal([end], mode.Ends);
    }

    [Fact]
    public void A_battle_that_fails_is_the_last_of_its_series()
    {
        var mode = new Mode(_game);
        var series = Show(mode, 3);
        _game.Until(() => mode.Started == 1);
        mode.Answer(new InvalidOperationException("The messenger fell asleep"));
        _game.Until(() => series.IsCompleted);
        Assert.Equal([SpeedBattleStatus.ERROR, SpeedBattleStatus.CANCELLED, SpeedBattleStatus.CANCELLED], series.Battles.Select(battle => battle.Status));
        Assert.Equal(["Continue"], mode.Ends);
        Assert.Single(_game.TakeErrors());
    }

    [Fact]
    public void A_series_ends_early_when_the_player_wants_it()
    {
        var mode = new Mode(_game);
        var series = Show(mode, 3);
        _game.Until(() => mode.Started == 1);
        _game.Click("Stop them all");
        mode.Answer();
        _game.Until(() => series.IsCompleted);
        Assert.Equal([SpeedBattleStatus.COMPLETED, SpeedBattleStatus.CANCELLED, SpeedBattleStatus.CANCELLED], series.Battles.Select(battle => battle.Status));
    }

    SpeedBattleSession Show(Mode mode, int battles)
    {
        var series = _game.App.Get<Func<ISpeedBattleRunner, int, SpeedBattleSession>>()(mode, battles);
        _game.Do(() => _game.Panels.SwitchTo(new SpeedBattlePanel(series, _game.App.Get<GameConfig>(), _game.Game.Loop, _run)).Forget());
        return series;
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

    /// <summary>Its server answers when the test wants it to.</summary>
    sealed class Mode(RunningGame game) : ISpeedBattleRunner
    {
        public readonly List<string> Ends = [];
        public int Started;
        TaskCompletionSource<Result<BattleInProgress>> _answer = new();

        public Task<Result<BattleInProgress>> StartBattle()
        {
            Started++;
            return (_answer = new()).Task;
        }

        public void Answer(Exception? failure = null) => game.Do(() =>
        {
            if (failure != null) _answer.SetException(failure);
            else _answer.SetResult(new(new BattleInProgress("", game.CreateBattlefield("battle01.1", autoPlay: true), new())));
        });

        public Task<Result<BattleResults>> FinishBattle(BattleInProgress battle, BattleStatus result) =>
            Task.FromResult(new Result<BattleResults>(new BattleResults("", result)));

        public void Continue() => Ends.Add("Continue");
        public void ShowBattleStats(int battleIndex) => Ends.Add($"Statistics {battleIndex}");
    }
}
