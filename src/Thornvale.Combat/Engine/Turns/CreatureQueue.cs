namespace Thornvale.Combat.Engine;

/// <summary>Who acts next, first to last; a creature may come twice. When a turn is under way, it is the first one's.</summary>
public readonly record struct CreatureQueue(IReadOnlyList<CreatureBattleState> NextCreatures, bool TurnActive, int TurnIndex);

/// <summary>Whether a creature has acted in this cycle, where all act once before anybody acts again.</summary>
public enum CreatureTurnStatus
{
    PENDING,
    NOW,
    DONE,
}
