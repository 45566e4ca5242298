using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// What brings heroes further who have the highest level: how often epic and legendary teams win the last battles of two regions in each difficulty,
/// without and with gear, relics, skill trees and awakening.
/// </summary>
sealed class GrowthReport(SampleWorld world)
{
    const int Level = 60;
    static readonly int[] Regions = [6, 12];
    static readonly Difficulty[] Difficulties = [Difficulty.NORMAL, Difficulty.HARD, Difficulty.BRUTAL, Difficulty.INFERNO];

    /// <param name="Trees">How much of the skill trees has grown.</param>
    /// <param name="Gear">The stars of the gear, and its level.</param>
    /// <param name="Relic">The relic's level, from 1.</param>
    sealed record Growth(string Name, int Awakening = 0, float Trees = 0, (int Stars, int Level) Gear = default, int Relic = 0);

    static readonly Growth[] Rows =
    [
        new("nothing"), new("awakened 6 times", Awakening: 6), new("skill trees", Trees: 1), new("gear 4* +7", Gear: (4, 7)), new("gear 6* +15", Gear: (6, 15)),
        new("relic", Relic: 4), new("half of all", 3, .5f, (4, 7), 1), new("most of all", 4, .75f, (5, 11), 3), new("all", 6, 1, (6, 15), 4),
    ];

    readonly GameWorld _rules = new(world.Content);

    public static void Write(SampleWorld world, Simulation simulation, int runs) => new GrowthReport(world).Write(simulation, runs);

    void Write(Simulation simulation, int runs)
    {
        var maps = Places.All(world).Select(place => place.Last()).ToArray();
        var battles = (from difficulty in Difficulties from region in Regions select (maps[region - 1].BattleKey.Id, Difficulty: difficulty)).ToArray();
        Console.WriteLine($"{"heroes of level 60 with",-24}{string.Concat(battles.Select(battle => $"{battle.Difficulty} {LevelOf(battle.Id, battle.Difficulty)}".PadLeft(13)))}");
        foreach (var growth in Rows)
        {
            Console.Write($"{growth.Name,-24}");
            foreach (var (id, difficulty) in battles)
                Console.Write($"{100 * simulation.PlayMany(runs, run => world.Battles.Build(id, CreateTeam(growth, run), difficulty)).Average(outcome => outcome.Won ? 1 : 0),13:0}");
            Console.WriteLine();
        }
    }

    int LevelOf(string battleId, Difficulty difficulty) => world.Config.BattleActionsConfig.GetBattleActionConfig(battleId, difficulty)!.Waves[^1].Enemies.Max(enemy => enemy.Level);

    BattlefieldTeamData CreateTeam(Growth growth, int seed)
    {
        var random = new Random(seed);
        var team = world.Battles.CreateTeam(Teams.Draw(world, random, hero => hero.Rarity >= CreatureRarity.EPIC), Level);
        var (state, smith, records) = (new Gamestate(), new GearSmith(_rules, random), new HeroRecords(_rules));
        foreach (var hero in team.GetAllCreatures())
        {
            hero.Awakening = growth.Awakening;
            hero.SkillTrees = [.. _rules.SkillTrees.Values.Select(tree => Grow(tree, growth.Trees))];
            if (growth.Relic > 0) hero.Relic = new() { ConfigId = world.Config.RelicsConfig.Relics[random.Next(world.Config.RelicsConfig.Relics.Count)].RelicId, Level = growth.Relic - 1 };
            if (growth.Gear.Stars > 0) Dress(hero, growth.Gear.Stars, growth.Gear.Level, state, smith, random);
            records.Complete(state, hero);
            hero.PassiveAbilities = hero.GetBattleAbilities(world.Config);
        }
        return team;
    }

    static SkillTree Grow(HeroSkillTreeConfig tree, float share) => new()
    {
        Id = tree.Id,
        MainStatLevel = (int)Math.Round(tree.MaxStatLevel * Math.Min(1, share * 2)),
        OwnedNodes = [.. Enumerable.Range(0, (int)(tree.AllNodes.Count * Math.Max(0, share * 2 - 1)))],
    };

    /// <summary>For each place he takes the piece that makes him strongest, of ten that he has found.</summary>
    void Dress(Creature hero, int stars, int level, Gamestate state, GearSmith smith, Random random)
    {
        var equipment = hero.Equipment;
        foreach (var place in world.Config.GearConfig.GroupBy(gear => gear.SlotType))
        {
            var kinds = place.ToArray();
            var best = Enumerable.Range(0, 10).Select(_ => Forge(kinds[random.Next(kinds.Length)].GearConfigId, state.GearCollection.AllItems.Count)).MaxBy(PowerOf)!;
            state.GearCollection.SetItem(best.Id, best);
            equipment.Equip(place.Key, best.Id);
        }
        hero.Equipment = equipment;

        Gear Forge(string configId, int id)
        {
            var gear = smith.Make(id, configId, CreatureRarity.EPIC, stars);
            for (int i = 0; i < level; i++) smith.Improve(gear);
            return gear;
        }

        int PowerOf(Gear gear)
        {
            var dressed = hero.Clone();
            dressed.Add(hero.Sum([gear.MainStat, .. gear.AdditionalStats]).ToStats());
            return CreatureBuilder.PowerOf(dressed);
        }
    }
}
