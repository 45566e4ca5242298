using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Thornvale.Client.App;

namespace Thornvale.Benchmarks.Client;

/// <summary>From the start of the program to its lobby, by a player who has been there before: it should take less than 2.5 s. THORNVALE names a published program.</summary>
[Config(typeof(EachStart))]
public class StartBenchmark
{
    sealed class EachStart : ManualConfig
    {
        public EachStart() => AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithStrategy(RunStrategy.Monitoring)
            .WithInvocationCount(1).WithUnrollFactor(1).WithWarmupCount(2).WithIterationCount(10));
    }

    static readonly string Executable = Environment.GetEnvironmentVariable("THORNVALE")
        ?? Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Thornvale.exe" : "Thornvale");
    readonly string _data = Directory.CreateTempSubdirectory("thornvale-start-").FullName;
    Process? _game;

    [GlobalSetup]
    public void Begin() => new TermsOfServiceManager(new(Path.Combine(_data, "settings.json"))).AcceptTerms();

    [GlobalCleanup]
    public void End() => Directory.Delete(_data, recursive: true);

    [Benchmark]
    public void ToTheLobby()
    {
        _game = Process.Start(new ProcessStartInfo(Executable, ["--data", _data, "--port", "23456", "--lessons", "off"])
        {
            Environment = { ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" }, RedirectStandardError = true,
        })!;
        while (!Directory.GetFiles(_data, "*.log", SearchOption.AllDirectories).Any(HasBegun)) Thread.Sleep(5);
    }

    static bool HasBegun(string log)
    {
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd().Contains("The game has begun");
    }

    [IterationCleanup]
    public void Quit()
    {
        _game!.Kill();
        _game.WaitForExit();
        Directory.Delete(Path.Combine(_data, "logs"), recursive: true);
    }
}
