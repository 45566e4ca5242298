using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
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

    static readonly Growth[] Rows =
    [
        new("nothing"), new("awakened 6 times", Awakening: 6), new("skill trees", Trees: 1), new("gear 4* +7", Gear: (4, 7)), new("gear 6* +15", Gear: (6, 15)),
        new("relic", Relic: 4), new("half of all", 3, .5f, (4, 7), 1), new("most of all", 4, .75f, (5, 11), 3), new("all", 6, 1, (6, 15), 4),
    ];

    readonly GrownTeams _teams = new(new(world.Content));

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
            {
                var outcomes = simulation.PlayMany(runs, run => world.Battles.Build(id, CreateTeam(growth, new Random(run)), difficulty));
                Console.Write($"{100 * outcomes.Average(outcome => outcome.Won ? 1 : 0),13:0}");
            }
            Console.WriteLine();
        }
    }

    int LevelOf(string battleId, Difficulty difficulty) =>
        world.Config.BattleActionsConfig.GetBattleActionConfig(battleId, difficulty)!.Waves[^1].Enemies.Max(enemy => enemy.Level);

    BattlefieldTeamData CreateTeam(Growth growth, Random random) =>
        _teams.Create(growth, Teams.Draw(world, random, hero => hero.Rarity >= CreatureRarity.EPIC), Level, random, choice: 10, CreatureRarity.EPIC);
}
