using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// How often random teams of a level, without gear, dragon and boosters, win the battles
/// of each region, dungeon and rift: the usual ones, and the last. Titans stand at the end.
/// </summary>
static class CampaignReport
{
    static readonly int[] HeroLevels = [1, 5, 10, 20, 30, 40, 50, 60];

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        Console.WriteLine($"{"won by heroes of level",-32}{string.Concat(HeroLevels.Select(level => $"{level,10}"))}");
        foreach (var region in Places.All(world))
        {
            var usual = region.SkipLast(1).ToArray();
            var last = region.Last();
            Console.Write($"{region.Key,-24}{usual[0].Waves[0].Enemies[0].Level,3}-{last.Waves[^1].Enemies[0].Level,-4}");
            foreach (var level in HeroLevels)
                Console.Write($"{Share(run => usual[run % usual.Length], level),6:0} / {Share(_ => last, level),-2:0}");
            Console.WriteLine();
        }

        double Share(Func<int, BattleConfig> choose, int level) => 100 * simulation
            .PlayMany(runs, run => world.Battles.Build(choose(run).BattleKey.Id,
                world.Battles.CreateTeam(Teams.Draw(world, new Random(run), hero => IsUsual(hero, level)), level)))
            .Average(outcome => outcome.Won ? 1 : 0);
    }

    /// <summary>Those who begin do not have epic heroes yet.</summary>
    static bool IsUsual(CreatureConfig hero, int level) =>
        hero.Rarity <= (level < 10 ? CreatureRarity.UNCOMMON : level < 20 ? CreatureRarity.RARE : CreatureRarity.LEGENDARY);
}
