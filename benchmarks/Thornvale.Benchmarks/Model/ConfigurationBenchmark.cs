using BenchmarkDotNet.Attributes;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;

namespace Thornvale.Benchmarks.Model;

/// <summary>Reading a whole configuration, as at each start. It has to stay under 300 ms.</summary>
[MemoryDiagnoser]
public class ConfigurationBenchmark
{
    readonly string _json = ModelJson.Write(SampleConfig.Create());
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
