using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;
using Thornvale.Testing;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Benchmarks.Client;

/// <summary>
/// Tours through the game, with the server in the same process. Each tells the memory that the game takes afterwards, which should stay below 600 MB, and the
/// dearest frame of each screen: the second time, when the program is compiled, none that a player sees should take more than 16 ms. A tour through the
/// features also tells where a curtain hides the screen for longest.
/// </summary>
[Config(typeof(EachTour))]
public class TourBenchmark
{
    sealed class EachTour : ManualConfig
    {
        public EachTour() => AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithStrategy(RunStrategy.Monitoring)
            .WithInvocationCount(1).WithUnrollFactor(1).WithWarmupCount(0).WithIterationCount(2));
    }

    const int FramesOfPage = 30, Dearest = 15, LongestHidden = 5;
    const string Hidden = "(behind a curtain)", ForDevelopers = "(many at once, for developers)";

    static readonly string[] Features =
    [
        HEROES, INDEX, REGION_MAP, SCROLLS_ALTAR, SHOP, MARKET, FORGE, MIXERS, DRAGONS, MISSIONS, CALENDARS, INBOX, BATTLE_PASS, PATH_OF_DESTINY, CHALLENGES,
        GUILDS, ARENA, CHAT, PLAYER_PROFILE, LIBRARY,
    ];

    readonly HeadlessHost _host = new(540, 960);
    readonly FrameWork _frames = new();
    readonly Dictionary<string, double> _hidden = [];
    RunningGame _game = null!;

    [GlobalSetup]
    public void Begin()
    {
        _game = new(online: true);
        _game.Game.Figures.Immediate = false; // as in a window
        _host.Draw(_game.Game); // what everybody has seen who begins
    }

    /// <summary>Every screen and window of the gallery.</summary>
    [Benchmark]
    public void SeeEverything()
    {
        foreach (var (index, page) in _game.Gallery.Names.ToArray().Index())
        {
            _game.Game.Loop.Run(() => _game.Gallery.Show(page, anew: index == 0)); // the scenes that are there stay, as with a player
            for (var frame = 0; frame < FramesOfPage; frame++) DrawFrame(page.EndsWith("Gallery", StringComparison.Ordinal) ? ForDevelopers : page);
        }
    }

    /// <summary>From the lobby into every part of the game, and back.</summary>
    [Benchmark]
    public void GoEverywhere()
    {
        foreach (var feature in Features)
        {
            Go(feature);
            Go(LOBBY);
        }
    }

    void Go(string feature)
    {
        var curtains = _game.Root.GetAllInChildren<MainLoaderPresenter>(includeInactive: true).ConvertAll(curtain => curtain.Object.Get<CanvasGroup>()!);
        Task? change = null;
        _game.Game.Loop.Post(() => change = _game.App.Get<ApplicationNavigation>().SwitchFeature(feature, null, checkForNotifications: false));
        for (var frame = 0; frame < FramesOfPage; frame += change is { IsCompleted: true } ? 1 : 0)
        {
            var (hidden, began) = (curtains.Exists(curtain => curtain.Object.Active && curtain.Alpha == 1), Stopwatch.GetTimestamp());
            DrawFrame(hidden ? Hidden : feature);
            if (hidden) _hidden[feature] = _hidden.GetValueOrDefault(feature) + Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        }
    }

    void DrawFrame(string screen)
    {
        _frames.Measure(screen, () =>
        {
            _game.Game.Loop.Step(1 / 60f);
            _host.Draw(_game.Game);
        });
        Thread.Sleep(5);
    }

    [IterationCleanup]
    public void Tell()
    {
        Console.WriteLine($"// The game takes {Process.GetCurrentProcess().WorkingSet64 >> 20} MB");
        _frames.Tell(Dearest);
        foreach (var (feature, time) in _hidden.Where(pair => pair.Key != LOBBY).OrderByDescending(pair => pair.Value).Take(LongestHidden))
            Console.WriteLine($"// {time,6:0} ms behind a curtain before {feature}");
        _hidden.Clear();
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
