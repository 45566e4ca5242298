using CsCheck;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Tests.Engine;

/// <summary>Whole battles between random teams.</summary>
public class BattleTests
{
    /// <summary>No battle of these teams takes nearly as many steps.</summary>
    const int MostSteps = 100_000;

    static readonly FixtureWorld World = new();

    [Fact]
    public void Every_battle_ends() => Gen.Int.Sample(
        seed =>
        {
            var battle = World.CreateBattle(seed);
            Play(battle);
            Assert.NotEqual(BattleStatus.UNDEFINED, battle.BattleStatus);
        },
        iter: 1000);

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
