using Thornvale.Battles.Modes;
using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.Tests.Window;

/// <summary>Battles that repeat by themselves, shown and not shown.</summary>
public sealed class BattleSeriesTests : IDisposable
{
    readonly RunningGame _game = new();

    MultiBattleService Run => _game.App.Get<MultiBattleService>();

    void StartRun() => Run.Activate(new(), new(), new(5, [], new()));

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Go on", true)]
    [InlineData("End it", false)]
    public void A_run_of_battles_ends_when_the_player_confirms_it(string answer, bool goesOn)
    {
        var autoPlay = true;
        StartRun();
        var indicator = new MultiBattleIndicator(_game.App.Get<RepeatedBattles>(), _game.App.Get<AnalyticsManager>(), () => autoPlay = false);
        _game.Do(() => indicator.FinishMultiBattleActionAsync().Forget());
        _game.Run(1);
        _game.Click(answer);
        _game.Run(1);
        Assert.Equal((goesOn, goesOn, !goesOn), (Run.IsActive, autoPlay, _game.Windows.TopModel is MBSummaryWindow));
    }

    [Theory]
    [InlineData(null, "Continue")]
    [InlineData("Good", "Continue")]
    [InlineData("Who did what", "Statistics 0")]
    public void A_series_that_is_not_shown_tells_how_it_goes(string? answer, string end)
    {
        if (answer != null) StartRun();
        var mode = new Mode(_game);
        Show(mode, 2);
        _game.Until(() => mode.Started == 1);
        _game.Until(() => _game.Texts().Contains("Fighting for 3 s"));
        mode.Answer();
        _game.Until(() => mode.Started == 2);
        Assert.Contains("Won", _game.Texts());
        mode.Answer();
        if (answer != null)
        {
            _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false });
            _game.Click(answer);
        }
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
    public void A_run_without_a_single_battle_offers_no_statistics()
    {
        StartRun();
        var mode = new Mode(_game);
        Show(mode, 2);
        _game.Until(() => mode.Started == 1);
        mode.Answer(new InvalidOperationException("The messenger fell asleep"));
        _game.Until(() => _game.Windows is { TopModel: MBSummaryWindow, TransitionInProgress: false });
        Assert.DoesNotContain("Who did what", _game.Texts());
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
        _game.Do(() => _game.Panels.SwitchTo(new SpeedBattlePanel(series, _game.App.Get<GameConfig>(), _game.Game.Loop, _game.App.Get<RepeatedBattles>(),
            _game.App.Get<ApplicationNavigation>())).Forget());
        return series;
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
