using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>How much each hero helps: the share of wins of random teams that have the hero, in battles that are won half of the time.</summary>
static class HeroReport
{
    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        var battles = world.Config.BattleActionsConfig.Configs.Where(battle => battle.BattleKey.Difficulty == Difficulty.NORMAL).Skip(3).ToArray();
        foreach (var hero in Teams.Heroes(world))
        {
            var outcomes = simulation.PlayMany(runs, run =>
            {
                var random = new Random(run);
                var battle = battles[random.Next(battles.Length)];
                string[] team = [hero.CreatureConfigId, .. Teams.Draw(world, random, other => other != hero)[1..]];
                return world.Battles.Build(battle.BattleKey.Id, team, battle.Waves[0].Enemies[0].Level);
            });
            Console.WriteLine($"{hero.CreatureConfigId,-18}{hero.Rarity,-10}{hero.Class,-9}{outcomes.Average(outcome => outcome.Won ? 1 : 0),6:P0}"
                + $"{outcomes.Average(outcome => outcome.Damage[hero.CreatureConfigId] / (double)Math.Max(1, outcome.Damage.Values.Sum())),7:P0} of the damage");
        }
    }
}
