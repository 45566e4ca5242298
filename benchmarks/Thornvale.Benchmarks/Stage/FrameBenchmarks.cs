using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Perfolizer.Horology;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Stage;

/// <summary>Whole frames without a window: a step of the loop, layout, draw list, changed pixels.</summary>
[MemoryDiagnoser, MedianColumn, MaxColumn, Config(typeof(Short))]
public class FrameBenchmarks
{
    /// <summary>In this process, because the content lies beside it; a few hundred frames tell enough.</summary>
    sealed class Short : ManualConfig
    {
        public Short() =>
            AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithWarmupCount(3).WithIterationCount(10)
                .WithIterationTime(TimeInterval.FromMilliseconds(300)));
    }

    readonly HeadlessHost _host = new(), _longHost = new(), _listHost = new(), _battleHost = new();
    CardsScene _scene = null!, _long = null!;
    ListScene _list = null!;
    BattleScene _battle = null!;
    int _frame;

    [GlobalSetup]
    public void Open()
    {
        _scene = new();
        _long = CardsScene.LongList(1000);
        _list = new();
        _battle = new();
    }

    [Benchmark(Baseline = true)]
    public void Still() => Frame(_scene, _host);

    [Benchmark]
    public void FivePercentMoving()
    {
        _scene.MoveSome(++_frame);
        Frame(_scene, _host);
    }

    [Benchmark]
    public void Scrolling()
    {
        _scene.List.Rect.AnchoredPosition = new(535, 560 + MathF.Round(MathF.Sin(++_frame * .05f) * 300));
        Frame(_scene, _host);
    }

    [Benchmark]
    public void ScrollingAThousandCards()
    {
        _long.List.Rect.AnchoredPosition = new(535, 9200 - ++_frame * 4 % 16000);
        Frame(_long, _longHost);
    }

    [Benchmark]
    public void ThrowingThroughARecycledList()
    {
        _list.Throw(++_frame);
        Frame(_list.Game, _listHost);
    }

    [Benchmark]
    public void RefillingARecycledList()
    {
        _list.Refill();
        Frame(_list.Game, _listHost);
    }

    [Benchmark]
    public void BusyBattle() => _battle.Frame(_battleHost, ++_frame);

    static void Frame(CardsScene scene, HeadlessHost host) => Frame(scene.Game, host);

    static void Frame(Game game, HeadlessHost host)
    {
        game.Loop.Step(1 / 60f);
        host.Draw(game);
    }
}
