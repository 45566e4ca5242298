using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Stage;
using Thornvale.Testing;

namespace Thornvale.Benchmarks.Client;

/// <summary>A tour through every screen, with the server in the same process. It tells the memory that the game takes afterwards, which should stay below 600 MB.</summary>
[Config(typeof(EachTour))]
public class TourBenchmark
{
    sealed class EachTour : ManualConfig
    {
        public EachTour() => AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithStrategy(RunStrategy.Monitoring)
            .WithInvocationCount(1).WithUnrollFactor(1).WithWarmupCount(0).WithIterationCount(2));
    }

    const int FramesOfPage = 30;
    readonly HeadlessHost _host = new(540, 960);
    RunningGame _game = null!;

    [GlobalSetup]
    public void Begin()
    {
        _game = new(online: true);
        _game.Game.Figures.Immediate = false; // as in a window
    }

    [Benchmark]
    public void SeeEverything()
    {
        foreach (var (index, page) in _game.Gallery.Names.ToArray().Index())
        {
            _game.Game.Loop.Run(() => _game.Gallery.Show(page, anew: index == 0)); // the scenes that are there stay, as with a player
            for (var frame = 0; frame < FramesOfPage; frame++)
            {
                _game.Game.Loop.Step(1 / 60f);
                _host.Draw(_game.Game);
                Thread.Sleep(5);
            }
        }
    }

    [IterationCleanup]
    public void Tell() => Console.WriteLine($"// The game takes {Process.GetCurrentProcess().WorkingSet64 >> 20} MB");

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
