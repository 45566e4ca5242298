namespace Thornvale.Combat.Engine;

/// <summary>How far a turn has come.</summary>
public enum TurnStage
{
    NOT_STARTED,
    STARTED,
    BOARD_MOVES_FINISHED,
    TILES_COLLECTED,
    COMPLETED,
}

/// <summary>One creature's turn.</summary>
public sealed class TurnContext(CreatureBattleState creature, CreatureTeam allies, CreatureTeam opponents, int baseMovesLimit)
{
    public TurnStage Stage { get; set; }
    public CreatureBattleState Creature => creature;
    public CreatureTeam Allies => allies;
    public CreatureTeam Opponents => opponents;

    /// <summary>The creature died in its own turn.</summary>
    public bool HasDied { get; set; }

    /// <summary>The swaps made.</summary>
    public int MoveCount { get; set; }
    public int MovesLimit => creature.MovesLimit + baseMovesLimit;
    public int MovesLeft => MovesLimit - MoveCount;

    /// <summary>How often an automatic turn had to reshuffle the board.</summary>
    public int ReshuffleCount { get; set; }

    /// <summary>How many skills an automatic turn has used.</summary>
    public int SkillCount { get; set; }

    /// <summary>What became of the board when the moves ended, with the changes that led to each state.</summary>
    public List<TileGrid> States { get; } = [];
    public List<TileGridChanges> Changes { get; } = [];

    public bool CanAct => creature is { Alive: true, Awake: true };

    /// <summary>The player, or whoever plays for the creature, may swap tiles.</summary>
    public bool CanSwap => Stage == TurnStage.STARTED && MoveCount < MovesLimit;
}
