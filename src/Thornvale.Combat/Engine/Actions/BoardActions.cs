namespace Thornvale.Combat.Engine;

/// <summary>A swap after which the creature may move again.</summary>
public sealed class NextMoveAction : IBattleFieldAction
{
    public required IReadOnlyList<TileGrid> States { get; init; }

    /// <summary>How each state came about.</summary>
    public required IReadOnlyList<TileGridChanges> Changes { get; init; }
    public int MovesLeft { get; init; }
}

/// <summary>The moves of the turn are over.</summary>
public sealed class LastMoveAction : IBattleFieldAction;

/// <summary>A refused swap.</summary>
public sealed class InvalidMoveAction(BoardCell first, BoardCell second) : IBattleFieldAction
{
    public BoardCell First { get; } = first;
    public BoardCell Second { get; } = second;
}

/// <summary>The board after one step of its changes: a swap, a collection with its refill, or a reshuffle.</summary>
public sealed class BoardAction : IBattleFieldAction
{
    /// <summary>The mana gained from the collected tiles.</summary>
    public BattleActionChanges Changes { get; } = new();

    /// <summary>The creature whose turn it is can attack.</summary>
    public bool Active { get; init; }
    public int ComboLevel { get; set; }
    public float AttackBonus { get; set; }
    public required TileGrid Grid { get; init; }
    public required TileGridChanges GridChanges { get; init; }
    public int MovesLeft { get; init; }
}

/// <summary>Follows the board action of a reshuffle.</summary>
public sealed class ReshuffleAction : IBattleFieldAction;

/// <summary>A creature hits another with the tiles of its turn, once for each colour.</summary>
public sealed class BoardAttackBattlefieldAction : IBattleFieldAction
{
    public required CreatureBattleState Attacker { get; init; }
    public required CreatureBattleState Target { get; init; }
    public List<AttackAccumulator> Strikes { get; } = [];
    public BattleActionChanges Changes { get; } = new();
}
