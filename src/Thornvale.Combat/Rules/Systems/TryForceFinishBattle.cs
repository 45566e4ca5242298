namespace Thornvale.Combat.Rules;

/// <summary>Asks a running battle to end at its next step, unless it has ended by itself.</summary>
public sealed record TryForceFinishBattle(BattleStatus Result);
