using BenchmarkDotNet.Attributes;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Server.World;

namespace Thornvale.Benchmarks.Model;

/// <summary>Reading the configuration of the local server's world, as at each start. It has to stay under 60 ms for each MB.</summary>
[MemoryDiagnoser]
public class ConfigurationBenchmark
{
    readonly string _json = ModelJson.Write(SampleWorld.Load().Config);
    readonly GameConfig _config = new();

    [GlobalSetup]
    public void Report() => Console.WriteLine($"Configuration of {_json.Length / 1e6:0.0} MB");

    [Benchmark]
    public void Read()
    {
        _config.Clear();
        ModelJson.Populate(_json, _config);
    }
}
