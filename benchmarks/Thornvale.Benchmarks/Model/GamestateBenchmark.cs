using BenchmarkDotNet.Attributes;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Benchmarks.Model;

/// <summary>Merging the whole state (500 heroes, 2,000 pieces of gear) has to stay under 60 ms, a reply of 5 KB under 0.3 ms.</summary>
[MemoryDiagnoser]
public class GamestateBenchmark
{
    readonly Gamestate _state = new();
    readonly string _full = ModelJson.Write(Sample(heroes: 500, gear: 2000)),
        _partial = ModelJson.Write(new { HeroCollection = Sample(heroes: 3, gear: 0).HeroCollection });

    [GlobalSetup]
    public void Report() => Console.WriteLine($"Full state of {_full.Length / 1e6:0.0} MB, partial one of {_partial.Length / 1e3:0.0} KB");

    [Benchmark]
    public void Full() => ModelJson.Populate(_full, _state);

    [Benchmark]
    public void Partial() => ModelJson.Populate(_partial, _state);

    static Gamestate Sample(int heroes, int gear)
    {
        var state = new Gamestate();
        for (var id = 1; id <= heroes; id++)
            state.HeroCollection.SetItem(id, new()
            {
                Id = id, CreatureConfigId = $"hero_{id % 70}", AppearanceId = $"hero_{id % 70}", Level = id % 60, Ascension = id % 6, Health = 5000 + id,
                Attack = 900, Defense = 700,
                Rarity = CreatureRarity.EPIC, SkillConfigId = $"skill_{id % 70}", PassiveAbilities = ["passive_1", "passive_2"],
            });
        for (var id = 1; id <= gear; id++)
            state.GearCollection.SetItem(id, new()
            {
                Id = id, Level = id % 16, UsedBy = Gear.FREE, ConfigId = $"gear_{id % 40}", Set = "wolf", Stars = id % 6,
                MainStat = new() { Statistics = Statistics.ATTACK, Value = 90 },
                AdditionalStats = [new() { Statistics = Statistics.SPEED, Value = 4 }, new() { Statistics = Statistics.HEALTH, Value = 6 }],
            });
        return state;
    }
}
