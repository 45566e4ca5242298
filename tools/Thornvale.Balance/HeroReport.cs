using Thornvale.Core.Model.Battle;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>
/// How much each hero helps: random teams with the hero fight random teams.
/// About half of all battles are won; a hero's share tells its worth.
/// </summary>
static class HeroReport
{
    const int Level = 60;

    /// <summary>Heroes hit harder from the board than enemies do; so many levels make up for it.</summary>
    const int EnemyLevel = 68;

    public static void Write(SampleWorld world, Simulation simulation, int runs)
    {
        var rows = world.Heroes.Select(hero =>
        {
            var outcomes = simulation.PlayMany(runs, run =>
            {
                var random = new Random(run);
                string[] team = [hero.CreatureConfigId, .. Teams.Draw(world, random, other => other != hero)[1..]];
                random.Shuffle(team);
                return new BattleFieldInput
                {
                    PlayerTeam = world.Battles.CreateTeam(team, Level),
                    EnemyTeam = world.Battles.CreateTeam(Teams.Draw(world, random), EnemyLevel, isEnemy: true),
                };
            });
            return (Hero: hero, Won: outcomes.Average(outcome => outcome.Won ? 1 : 0), Turns: outcomes.Average(outcome => outcome.Turns),
                Damage: outcomes.Average(outcome => outcome.Damage[hero.CreatureConfigId] / (double)Math.Max(1, outcome.Damage.Values.Sum())));
        });
        foreach (var (hero, won, turns, damage) in rows.OrderByDescending(row => row.Won))
            Console.WriteLine($"{hero.CreatureConfigId,-18}{hero.Rarity,-10}{hero.Class,-9}{won,6:P0} in {turns:0} turns, {damage,4:P0} of the damage");
    }
}
