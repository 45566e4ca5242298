using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Battles.Choice;
using Thornvale.Battles.Window;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Battles;

/// <summary>
/// The heaviest moment of a battle, frame by frame, in a window of 540 x 960: all heroes and their dragon use their skills, and the board collapses.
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

    readonly Game _game = new();
    readonly HeadlessHost _host = new(540, 960);
    ClientApp _app = null!;

    [GlobalSetup]
    public void Begin()
    {
        _app = new(_game, [typeof(ClientApp).Assembly, typeof(BattleChoice).Assembly, typeof(SampleBattles).Assembly],
            new(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(AppContext.BaseDirectory, "downloads")), new(),
            new LoopTime(_game.Loop, DateTimeOffset.UnixEpoch), options: new() { Offline = true });
        _game.Loop.Run(_app.Start);
        var choice = _app.Get<BattleChoice>();
        _game.Loop.Post(() => choice.Start(choice.Battles.MaxBy(battle => battle.Config.Waves[0].Enemies.Count)!));
        var panels = _app.Get<ExclusivePanelManager>();
        while (panels.ActivePanel is not GenericBattlefieldPanel { GameInput.Active: true }) DrawFrame();
        var battle = (GenericBattlefieldPanel)panels.ActivePanel;
        foreach (var hero in battle.Battlefield.HeroTeam.AllCreatures()) hero.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.Battlefield.HeroTeam.Dragon?.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.ToggleAutoPlay(true);
    }

    [GlobalCleanup]
    public void End() => _app.Dispose();

    [Benchmark]
    public void DrawFrame()
    {
        _game.Loop.Step(FrameTime);
        _host.Draw(_game);
    }
}
