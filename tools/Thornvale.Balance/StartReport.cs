using Thornvale.Core.Model.Battle;
using Thornvale.Core.Rules;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// The first region, fought by those whom a newcomer has by then: in percent, how often each kind of player wins, how often with all stars, and how many turns a
/// victory takes him. The third star shall reward who thinks.
/// </summary>
static class StartReport
{
    /// <summary>One for each battle behind the lessons: who has joined by then, and their level.</summary>
    static readonly (int Heroes, int Level)[] Teams = [(4, 3), (5, 4), (5, 4), (5, 4), (5, 5)];
    static readonly string[] Heroes = ["cestus", "kaito", "moss-maiden", "drizzle", "barley"];

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        Console.WriteLine($"{"battle",-12}{"stars",-10}{string.Concat(PlayerKind.All.Select(player => $"{player.Name,-22}"))}");
        foreach (var (battle, team) in Places.All(world).First().Skip(2).Zip(Teams))
        {
            Console.Write($"{battle.BattleKey.Id,-12}{$"{BattleTime.TurnsIn(battle.StarTime3)} / {BattleTime.TurnsIn(battle.StarTime2)}",-10}");
            foreach (var player in PlayerKind.All)
            {
                var turns = new int?[runs];
                Parallel.For(0, runs, run =>
                {
                    var input = world.Battles.Build(battle.BattleKey.Id, Heroes[..team.Heroes], team.Level);
                    var fight = player.Fight(simulation, world.Config, input, run);
                    turns[run] = fight.BattleStatus == BattleStatus.WON ? fight.TurnIndex : null;
                });
                var won = turns.OfType<int>().Order().ToArray();
                var best = won.Count(count => BattleTime.CountStars(battle, count) == 3);
                Console.Write($"{$"{100 * won.Length / runs} {100 * best / runs}*** {won.ElementAtOrDefault(won.Length / 4)}-{won.ElementAtOrDefault(3 * won.Length / 4)}",-22}");
            }
            Console.WriteLine();
        }
    }
}
