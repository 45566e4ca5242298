namespace Thornvale.Combat.Rules;

/// <summary>Whether a skill may do anything at all to the creatures that it picked.</summary>
public delegate bool PredicateActivationCondition(IReadOnlyList<CreatureBattleState> targets, IBattleSkillData? skill, ActionResults actionResults);

/// <summary>Whether a skill or passive effect applies to one creature.</summary>
public delegate bool PredicateSkillCondition(CreatureBattleState? target, IBattleSkillData? skill, ActionResults actionResults);

/// <summary>How strongly a passive effect applies to one creature.</summary>
public delegate float SkillModificatorFormula(CreatureBattleState? target, IBattleSkillData? skill, ActionResults actionResults);
