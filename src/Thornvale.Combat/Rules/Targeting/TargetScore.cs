namespace Thornvale.Combat.Rules;

/// <summary>How good a target is; higher is better, and 0 is no target at all.</summary>
public readonly record struct TargetScore(CreatureBattleState Target, ulong Score);

/// <summary>A skill's own opinion of a target.</summary>
public delegate ulong TargetScoreEvaluator(CreatureBattleState target);
