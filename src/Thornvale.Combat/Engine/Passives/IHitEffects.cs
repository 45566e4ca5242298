namespace Thornvale.Combat.Engine;

/// <summary>Works after its creature has hit somebody from the board.</summary>
public interface IAttackerBoardHitEffect
{
    void AttackerBoardHitEffect(CreatureBattleState attacker, BattleActionChanges changes);
}

/// <summary>Works after its creature was hit from the board.</summary>
public interface ITargetBoardHitEffect
{
    void TargetBoardHitEffect(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes);
}

/// <summary>Works after its creature has used a skill.</summary>
public interface IAttackerSkillHitEffect
{
    void AttackerSkillHitEffect(CreatureBattleState attacker, BattleActionChanges changes);
}

/// <summary>Works after its creature was hit by an attack skill.</summary>
public interface ITargetSkillHitEffect
{
    void TargetSkillHitEffect(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes);
}

/// <summary>Works after every single hit of an attack skill on its creature.</summary>
public interface IAfterEverySkillAttackTrigger
{
    void AfterEverySkillAttackTrigger(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes, int order);
}
