using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// Where players usually stand who pay nothing: how often they win the battles of the region that they have reached, the usual ones and the last, without
/// and with what they have gathered. A new region should be won now and then, and its last battle seldom.
/// </summary>
static class CurveReport
{
    /// <param name="Rarities">Of the heroes in the team.</param>
    public sealed record Stage(int Day, int Region, int Level, CreatureRarity[] Rarities, Growth Growth, Difficulty Difficulty = Difficulty.NORMAL);

    public static readonly Stage[] Stages =
    [
        new(3, 4, 9, Team(rare: 4, epic: 1), new("", Gear: (1, 2))),
        new(7, 5, 14, Team(rare: 2, epic: 2), new("", Trees: .07f, Gear: (1, 5), Relic: 1)),
        new(14, 7, 20, Team(epic: 3), new("", Trees: .14f, Gear: (2, 5), Relic: 1)),
        new(28, 8, 27, Team(epic: 2), new("", Trees: .14f, Gear: (3, 4), Relic: 1)),
        new(42, 10, 34, Team(epic: 1), new("", Trees: .14f, Gear: (3, 6), Relic: 1)),
        new(56, 11, 41, Team(), new("", Trees: .14f, Gear: (3, 6), Relic: 1)),
        new(70, 12, 47, Team(), new("", 1, .27f, (4, 6), Relic: 2)),
        new(90, 12, 55, Team(), new("", 1, .27f, (4, 7), Relic: 2), Difficulty.HARD),
    ];

    static readonly Growth Nothing = new("");

    /// <summary>The others are legends.</summary>
    static CreatureRarity[] Team(int rare = 0, int epic = 0) =>
        [.. Enumerable.Repeat(CreatureRarity.RARE, rare), .. Enumerable.Repeat(CreatureRarity.EPIC, epic),
            .. Enumerable.Repeat(CreatureRarity.LEGENDARY, Teams.Size - rare - epic)];

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        var (regions, teams) = (Places.All(world).ToArray(), new GrownTeams(new(world.Content)));
        Console.WriteLine($"{"day",-5}{"region",-28}{"level",5}{"gear",9}{"without",14}{"gear",14}{"and a relic",14}{"and the rest",14}");
        foreach (var stage in Stages)
        {
            var battles = regions[stage.Region - 1].ToArray();
            Console.Write($"{stage.Day,-5}{$"{regions[stage.Region - 1].Key} {stage.Difficulty}",-28}{stage.Level,5}{$"{stage.Growth.Gear.Stars}* +{stage.Growth.Gear.Level}",9}");
            foreach (var growth in (Growth[])[Nothing, new("", Gear: stage.Growth.Gear), new("", Gear: stage.Growth.Gear, Relic: stage.Growth.Relic), stage.Growth])
                Console.Write($"{$"{Share(run => battles[run % (battles.Length - 1)], growth):0} / {Share(_ => battles[^1], growth):0}",14}");
            Console.WriteLine();

            double Share(Func<int, BattleConfig> choose, Growth growth) =>
                100 * simulation.PlayMany(runs, run => Build(world, teams, stage, growth, choose(run), run)).Average(outcome => outcome.Won ? 1 : 0);
        }
    }

    /// <summary>A random team of the stage stands before the battle.</summary>
    public static BattleFieldInput Build(SampleWorld world, GrownTeams teams, Stage stage, Growth growth, BattleConfig battle, int seed)
    {
        var random = new Random(seed);
        return world.Battles.Build(battle.BattleKey.Id, teams.Create(growth, Teams.Draw(world, random, stage.Rarities), stage.Level, random, choice: 3), stage.Difficulty);
    }
}
