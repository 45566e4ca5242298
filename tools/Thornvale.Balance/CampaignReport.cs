using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>How often teams of different levels win each battle of the campaign.</summary>
static class CampaignReport
{
    static readonly int[] LevelsAbove = [-4, 0, 4, 10];

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        Console.WriteLine($"{"battle",-32}{"level",6}  won by random teams at the enemies' level {string.Join(", ", LevelsAbove.Select(level => level.ToString("+0;-0;0")))}");
        foreach (var battle in world.Config.BattleActionsConfig.Configs.Where(battle => battle.BattleType == BattleType.HEX_MAP && battle.BattleKey.Difficulty == Difficulty.NORMAL))
        {
            var level = battle.Waves[0].Enemies[0].Level;
            var line = $"{battle.BattleKey.Id,-32}{level,6}";
            foreach (var above in LevelsAbove)
            {
                var outcomes = simulation.PlayMany(runs, run =>
                    world.Battles.Build(battle.BattleKey.Id, Teams.Draw(world, new Random(run)), Math.Max(1, level + above)));
                line += $"  {outcomes.Average(outcome => outcome.Won ? 1 : 0),5:P0} {outcomes.Average(outcome => outcome.Turns),4:0}t";
            }
            Console.WriteLine(line);
        }
    }
}
