using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// How long battles take in which both sides have a chance: the last one of each region, against
/// teams with dragon and boosters. Turns are the average, and what 95 of 100 battles stay below.
/// </summary>
static class LengthReport
{
    static readonly int[] LevelsBelow = [0, 5, 10, 15];

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        Console.WriteLine($"{"team below the enemies by",-34}{string.Concat(LevelsBelow.Select(below => $"{below,-30}"))}");
        foreach (var last in Places.All(world).Select(region => region.Last()))
        {
            var level = last.Waves[^1].Enemies.Max(enemy => enemy.Level);
            Console.Write($"{last.BattleKey.Id,-26}{level,3}     ");
            foreach (var below in LevelsBelow) Console.Write($"{Describe(last, Math.Max(1, level - below)),-30}");
            Console.WriteLine();
        }

        string Describe(BattleConfig battle, int level)
        {
            var outcomes = simulation.PlayMany(runs, run => world.Battles.Build(battle.BattleKey.Id, Teams.Draw(world, new Random(run)), level));
            return $"{outcomes.Average(outcome => outcome.Won ? 1 : 0),4:P0} won {Turns(true)}, lost {Turns(false)}";

            string Turns(bool won)
            {
                var turns = outcomes.Where(outcome => outcome.Won == won).Select(outcome => outcome.Turns).Order().ToArray();
                return turns.Length == 0 ? "-" : $"{turns.Average():0}/{turns[turns.Length * 95 / 100]}";
            }
        }
    }
}
