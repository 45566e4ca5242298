namespace Thornvale.Combat.Engine;

/// <summary>The moments at which passive effects act, seen from the creature that has the effect.</summary>
public enum BattleEventKind
{
    /// <summary>A wave starts.</summary>
    WAVE_START,

    /// <summary>Anybody's turn is about to begin, begins or ends. The creature is the one whose turn it is.</summary>
    PRE_TURN,
    START_TURN,
    END_TURN,

    /// <summary>The holder, an ally or an enemy died. The creature is the dead one.</summary>
    DEATH,
    ALLY_DEATH,
    ENEMY_DEATH,

    /// <summary>The holder hit the creature from the board.</summary>
    BOARD_ATTACK,

    /// <summary>The holder used a skill on the targets.</summary>
    SKILL_ATTACK,

    /// <summary>The creature attacked the holder, or used a skill on it.</summary>
    ATTACKED_FROM_BOARD,
    ATTACKED_BY_SKILL,
    AFFECTED_BY_SKILL,

    /// <summary>The other creature attacked the creature, an ally.</summary>
    ALLY_ATTACKED,

    /// <summary>The creature, an ally, hit the other one from the board.</summary>
    ALLY_ATTACKING_BY_BLOCKS,

    /// <summary>The creature, an ally, used a skill on the targets.</summary>
    ALLY_ATTACKING_BY_SKILL,

    /// <summary>The other creature used a skill on the creature, an ally.</summary>
    ALLY_AFFECTED_BY_SKILL,

    /// <summary>The holder used up an extra life.</summary>
    LIFE_CONSUMED,

    /// <summary>The holder used a skill and may repeat it.</summary>
    RECAST,
}

/// <summary>What happened, and the lists that take what the triggers make of it.</summary>
public sealed class BattleEvent(BattleEventKind kind, List<IBattleFieldAction> actions)
{
    public BattleEventKind Kind => kind;

    /// <summary>What the triggers ask of the battlefield.</summary>
    public List<IBattleFieldRequest> Requests { get; } = [];

    /// <summary>What the screen is told at once.</summary>
    public List<IBattleFieldAction> Actions => actions;

    public CreatureBattleState? Creature { get; init; }
    public CreatureBattleState? Other { get; init; }
    public IReadOnlyList<CreatureBattleState> Targets { get; init; } = [];
    public ActionResults Results { get; init; }

    /// <summary>The skill was the holder's active one, not a reaction.</summary>
    public bool MainPhase { get; init; }
}
