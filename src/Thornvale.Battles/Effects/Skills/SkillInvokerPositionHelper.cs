using System.Numerics;
using Thornvale.Battles.Board;
using Thornvale.Battles.Units;

namespace Thornvale.Battles.Effects.Skills;

/// <summary>Where skills come from and where they go, on the screen.</summary>
public sealed class SkillInvokerPositionHelper(
    CreaturePresentersManager creatures, BoostersPanelPresenter boosters, [Inject("HeroDragon")] DragonPresenter heroesDragon,
    [Inject("EnemyDragon")] DragonPresenter enemiesDragon)
{
    public Vector2 GetAttackPosition(SkillInvoker? source) => source switch
    {
        Booster booster => boosters.GetAttackPosition(booster),
        CreatureBattleState creature => creatures.GetPosition(creature),
        TeamCommander dragon => (dragon.PlayerDragon ? heroesDragon : enemiesDragon).GetAttackPosition(),
        _ => default,
    };

    public Vector2 GetStartAttackPosition(SkillInvoker? source) =>
        source is CreatureBattleState creature ? creatures.GetStartAttackPosition(creature) : GetAttackPosition(source);

    /// <summary>The way of a chain from one creature to the next. It bends to the other side with each step.</summary>
    public MotionPath GetCurvePath(CreatureBattleState first, CreatureBattleState second, int step, ChainSettings bend)
    {
        var (p1, p2) = (bend.P1, bend.P2);
        var (x, y) = (1f, step % 2 == 0 ? 1f : -1f);
        if (first.Position > second.Position) (x, y) = (-1, 2 * y);
        var (turn, from, to) = (new Vector2(x, y), GetAttackPosition(first), GetAttackPosition(second));
        return MotionPath.Bezier(from, from + p1 * turn, to + p2 * turn, to);
    }
}
