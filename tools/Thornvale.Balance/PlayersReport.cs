using Thornvale.Core.Model.Battle;
using Thornvale.Core.Rules;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// Whether it pays to think: in percent, how many battles of <see cref="CurveReport"/>, the usual ones and the last, are won by whoever swaps at random, leaves all
/// to autoplay, follows the game's hints, or thinks, and how many stars a victory brings.
/// </summary>
static class PlayersReport
{
    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        var (regions, teams) = (Places.All(world).ToArray(), new GrownTeams(new(world.Content)));
        Console.WriteLine($"{"day",-5}{"region",-36}{string.Concat(PlayerKind.All.Select(player => $"{player.Name,-24}"))}");
        foreach (var stage in CurveReport.Stages)
        {
            var battles = regions[stage.Region - 1].ToArray();
            Console.Write($"{stage.Day,-5}{$"{regions[stage.Region - 1].Key} {stage.Difficulty}",-36}");
            foreach (var player in PlayerKind.All) Console.Write($"{$"{Describe(player, run => run % (battles.Length - 1))} / {Describe(player, _ => battles.Length - 1)}",-24}");
            Console.WriteLine();

            string Describe(PlayerKind player, Func<int, int> choose)
            {
                var stars = new int[runs];
                Parallel.For(0, runs, run => stars[run] = Play(CurveReport.Build(world, teams, stage, stage.Growth, battles[choose(run)], run), player, run));
                return $"{100 * stars.Average(count => count > 0 ? 1 : 0):0} {stars.Where(count => count > 0).DefaultIfEmpty().Average():0.0}*";
            }
        }

        int Play(BattleFieldInput input, PlayerKind player, int seed)
        {
            var battle = player.Fight(simulation, world.Config, input, seed);
            return battle.BattleStatus == BattleStatus.WON ? BattleTime.CountStars(input.BattleConfig, battle.TurnIndex) : 0;
        }
    }
}
