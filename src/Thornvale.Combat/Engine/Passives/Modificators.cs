namespace Thornvale.Combat.Engine;

/// <summary>What the passive effects of both sides add to a board attack.</summary>
public struct BoardAttackMod
{
    public float DamageMultiplier { get; set; }
    public float ArmorPiercing { get; set; }
    public bool RestrainCriticalHits { get; set; }
}

/// <summary>What they add to an attack skill.</summary>
public struct SkillAttackMod
{
    public float DamageMultiplier { get; set; }
    public int AccuracyModificator { get; set; }
    public float ArmorPiercing { get; set; }
    public bool RestrainCriticalHits { get; set; }
}

/// <summary>What they add to the healing and mana of a skill.</summary>
public struct SkillMod
{
    public float HealMultiplier { get; set; }
    public float ManaMultiplier { get; set; }
}

public interface IBoardAttackModificator : IEffectTrigger
{
    void EvaluateAttackerBoardAttackMods(CreatureBattleState target, ref BoardAttackMod attackMod);
}

public interface ITargetBoardAttackModificator : IEffectTrigger
{
    void EvaluateTargetBoardAttackMods(CreatureBattleState attacker, ref BoardAttackMod attackMod);
}

public interface IAttackerSkillAttackModificator : IEffectTrigger
{
    void EvaluateAttackerSkillAttackMods(CreatureBattleState target, ref SkillAttackMod attackMod);
}

public interface ITargetSkillAttackModificator : IEffectTrigger
{
    void EvaluateTargetSkillAttackMods(CreatureBattleState attacker, ref SkillAttackMod attackMod);
}

public interface IInvokerSkillModificator : IEffectTrigger
{
    void EvaluateInvokerSkillMods(CreatureBattleState target, ref SkillMod skillMod);
}

public interface ITargetSkillModificator : IEffectTrigger
{
    void EvaluateTargetSkillMods(CreatureBattleState attacker, ref SkillMod skillMod);
}
