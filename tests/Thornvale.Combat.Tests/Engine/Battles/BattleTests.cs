using CsCheck;

namespace Thornvale.Combat.Tests.Engine;

/// <summary>Whole battles between random teams.</summary>
public class BattleTests
{
    /// <summary>No battle of these teams takes nearly as many steps.</summary>
    const int MostSteps = 100_000;

    static readonly FixtureWorld World = new();

    [Fact]
    public void Every_battle_ends_and_shows_everything_that_happens() => Gen.Int.Sample(
        seed =>
        {
            var battle = World.CreateBattle(seed);
            var playback = new Playback();
            battle.OnAdvanceBattle += actions => playback.Play(actions, battle);
            Play(battle, () =>
            {
                AssertInRange(battle);
                playback.AssertShows(battle);
            });
            Assert.NotEqual(BattleStatus.UNDEFINED, battle.BattleStatus);
            playback.AssertCounted(battle.Stats);
        },
        iter: 1000);

    static void AssertInRange(IBattlefield battle)
    {
        foreach (var creature in battle.HeroTeam.AllCreatures().Concat(battle.EnemyTeam.AllCreatures()))
        {
            Assert.InRange(creature.Health, 0, int.MaxValue);
            Assert.InRange(creature.Mana, 0, ManaSkillInvoker.MAX_MANA);
            Assert.InRange(creature.Shield, 0, int.MaxValue);
            Assert.True(!creature.Alive || creature.Health > 0 || creature.Overkill, $"{creature} lives without health.");
        }
    }

    static void Play(IBattlefield battle, Action? afterStep = null)
    {
        for (var step = 0; !battle.IsFinished; step++)
        {
            Assert.True(step < MostSteps, "The battle does not end.");
            battle.Process();
            battle.ResumeAfterDefeat(true);
            afterStep?.Invoke();
        }
    }
}
