using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.Window;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.State;
using Thornvale.Stage;
using Thornvale.Testing;

namespace Thornvale.Benchmarks.Battles;

/// <summary>
/// The heaviest moment of a campaign battle, frame by frame, in a window of 540 x 960: all heroes and their dragon use their skills, and the board collapses.
/// Half of the frames should take less than 8 ms, and 95 of 100 less than 16.
/// </summary>
[Config(typeof(EachFrame))]
public class BattleFrameBenchmark
{
    const float FrameTime = 1 / 60f;

    /// <summary>Every frame counts by itself, for the slow ones are what a player notices.</summary>
    sealed class EachFrame : ManualConfig
    {
        public EachFrame()
        {
            AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithStrategy(RunStrategy.Monitoring)
                .WithInvocationCount(1).WithUnrollFactor(1).WithWarmupCount(5).WithIterationCount(600));
            AddColumn(StatisticColumn.Median, StatisticColumn.P95, StatisticColumn.Max);
        }
    }

    readonly HeadlessHost _host = new(540, 960);
    RunningGame _game = null!;

    [GlobalSetup]
    public void Begin()
    {
        _game = new(online: true);
        _game.Game.Figures.Immediate = false; // as in a window
        var (navigation, mode) = (_game.App.Get<ApplicationNavigation>(), _game.App.Get<CampaignBattleMode>());
        _game.Do(() => navigation.StartCampaignBattle(new() { HexMapId = "silverhorn", HexTileName = "silverhorn_1", MapDifficulty = Difficulty.NORMAL }));
        _game.Until(() => mode.Run != null && !_game.App.Get<NavigationManager>().InTransition);
        _game.Do(() => mode.StartBattle(mode.Run!.Team).Forget());
        while (_game.Panels.ActivePanel is not GenericBattlefieldPanel { GameInput.Active: true }) DrawFrame();
        var battle = (GenericBattlefieldPanel)_game.Panels.ActivePanel;
        foreach (var hero in battle.Battlefield.HeroTeam.AllCreatures()) hero.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.Battlefield.HeroTeam.Dragon?.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.ToggleAutoPlay(true);
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark]
    public void DrawFrame()
    {
        _game.Game.Loop.Step(FrameTime);
        _host.Draw(_game.Game);
    }
}
