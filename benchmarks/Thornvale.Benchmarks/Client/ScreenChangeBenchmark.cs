using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Client;

/// <summary>Frames while windows open and screens change, in a window of 540 x 960: none should take more than 33 ms once everything has been seen.</summary>
[Config(typeof(EachFrame))]
public class ScreenChangeBenchmark
{
    const float FrameTime = 1 / 60f;
    const int FramesOfChange = 60;

    sealed class EachFrame : ManualConfig
    {
        public EachFrame()
        {
            AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithStrategy(RunStrategy.Monitoring)
                .WithInvocationCount(1).WithUnrollFactor(1).WithWarmupCount(FramesOfChange * 4).WithIterationCount(FramesOfChange * 10));
            AddColumn(StatisticColumn.Median, StatisticColumn.P95, StatisticColumn.Max);
        }
    }

    readonly Game _game = new();
    readonly HeadlessHost _host = new(540, 960);
    ClientApp _app = null!;
    int _frame;

    [GlobalSetup]
    public void Begin()
    {
        var folder = AppContext.BaseDirectory;
        _app = new(_game, [.. Directory.GetFiles(folder, "Thornvale*.dll").Where(file => !file.EndsWith("Benchmarks.dll", StringComparison.Ordinal))
            .Select(System.Reflection.Assembly.LoadFrom)],
            new(Path.Combine(folder, "content"), Path.Combine(folder, "downloads")), new(), new LoopTime(_game.Loop, DateTimeOffset.UnixEpoch),
            options: new() { Offline = true });
        _game.Loop.Run(_app.Start);
    }

    [GlobalCleanup]
    public void End() => _app.Dispose();

    [Benchmark]
    public void PushWindow() => DrawFrame(() =>
    {
        var windows = _app.Get<WindowStack>();
        if (windows.TopModel != null) windows.Pop().Forget();
        else windows.Push(ConfirmWindow2.Create(windows, "less_resource_window.title", "less_resource_window.description", ButtonConfigHelper.Ok("global.confirm_window.ok")))
            .Forget();
    });

    [Benchmark]
    public void SwitchFeature() => DrawFrame(() =>
    {
        var (navigation, shown) = (_app.Get<ApplicationNavigation>(), _app.Get<NavigationManager>().CurrentElementName);
        if (shown == ApplicationFeatures.LOBBY) navigation.OpenRegionMap(); else navigation.OpenLobby();
    });

    /// <summary>One second for each change.</summary>
    void DrawFrame(Action change)
    {
        if (_frame++ % FramesOfChange == 0) _game.Loop.Post(change);
        _game.Loop.Step(FrameTime);
        _host.Draw(_game);
    }
}
