using BenchmarkDotNet.Attributes;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Benchmarks.Combat;

/// <summary>Battles without a screen, as when the player lets several run in a row. Each run plays another battle.</summary>
[MemoryDiagnoser]
public class BattleBenchmark
{
    readonly SampleBattle _sample = new();
    int _seed;

    /// <summary>From its input to its outcome.</summary>
    [Benchmark]
    public BattleStatus WholeBattle()
    {
        var battle = _sample.Create(_seed++);
        while (!battle.IsFinished)
            battle.Process();
        return battle.BattleStatus;
    }

    [Benchmark]
    public object BuildOnly() => _sample.Create(_seed++);
}
