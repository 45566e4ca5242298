using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Stage;
using Thornvale.Testing;

namespace Thornvale.Benchmarks;

/// <summary>The whole game in a window of 540 x 960. Every frame counts by itself, for the slow ones are what a player notices.</summary>
[Config(typeof(EachFrame))]
public abstract class GameFrames
{
    const float FrameTime = 1 / 60f;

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
    readonly CancellationTokenSource _end = new();
    protected RunningGame Game { get; private set; } = null!;

    [GlobalSetup]
    public void Begin()
    {
        Game = new(online: true);
        Game.Game.Figures.Immediate = false; // as in a window
        DrawFrame(); // whose size is known from now on
        Prepare();
    }

    /// <summary>For what goes on while frames are measured.</summary>
    protected CancellationToken UntilTheEnd => _end.Token;

    /// <summary>Plays up to the moment that is to be measured.</summary>
    protected abstract void Prepare();

    [GlobalCleanup]
    public void End()
    {
        _end.Cancel();
        Game.Run(1); // what is under way ends first
        Game.Dispose();
    }

    /// <summary>Frames come as on a screen: what is drawn ahead in the background has as much time as with a player.</summary>
    [IterationSetup]
    public void Wait() => Thread.Sleep(TimeSpan.FromSeconds(FrameTime));

    [Benchmark]
    public void DrawFrame()
    {
        Game.Game.Loop.Step(FrameTime);
        _host.Draw(Game.Game);
    }
}
