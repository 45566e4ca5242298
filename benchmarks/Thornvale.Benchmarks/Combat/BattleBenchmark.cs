using BenchmarkDotNet.Attributes;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Server.World;

namespace Thornvale.Benchmarks.Combat;

/// <summary>
/// Battles without a screen, as when the player lets several run in a row: five heroes at
/// level 60 against three waves of their strength. Each run plays another battle.
/// </summary>
[MemoryDiagnoser]
public class BattleBenchmark
{
    static readonly string[] Heroes = ["brannoc", "tansy", "sylvenna", "oldwick", "rook"];

    readonly SampleWorld _world = SampleWorld.Load();
    int _seed;

    /// <summary>From its input to its outcome.</summary>
    [Benchmark]
    public BattleStatus WholeBattle()
    {
        var battle = Create();
        while (!battle.IsFinished)
            battle.Process();
        return battle.BattleStatus;
    }

    [Benchmark]
    public object BuildOnly() => Create();

    /// <summary>The battle plays by itself, and nobody watches.</summary>
    IBattlefield Create()
    {
        var input = _world.Battles.Build("battle08.6", Heroes, 60);
        return _world.Battlefields.Create()
            .WithRandom(new BattleRandom(_seed++))
            .Configure(BattleType.HEX_MAP,
                new BattleParameters { AutoPlay = true, AutoPlayHeroesOptimalMoveChance = 0.9f, AutoPlayEnemiesOptimalMoveChance = 0.7f })
            .WithPlayerTeam(input.PlayerTeam, [])
            .WithEnemyTeam(input.EnemyTeam, [])
            .BuildAndSetup([], false);
    }
}
