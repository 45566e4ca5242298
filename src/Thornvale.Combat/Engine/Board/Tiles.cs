namespace Thornvale.Combat.Engine;

/// <summary>What lies in a cell of the board. Tiles never change, so boards share them.</summary>
public interface ITile
{
    TileColor Color { get; }

    /// <summary>The tile can be swapped and falls.</summary>
    bool Movable { get; }

    /// <summary>The tile is removed when it is collected.</summary>
    bool ReadyToDestroy { get; }
}

/// <summary>A plain gem.</summary>
public sealed class BasicTile(TileColor color) : ITile
{
    public TileColor Color { get; } = color;
    public bool Movable => true;
    public bool ReadyToDestroy => true;
}

/// <summary>A gem made of a large match. Collecting it raises the combo level.</summary>
public sealed class BattleComboTile(TileColor color, int power, IReadOnlyList<BoardCell> sourcePositions) : ITile
{
    public TileColor Color { get; } = color;

    /// <summary>From 0 to 3.</summary>
    public int Power { get; } = power;

    /// <summary>The other cells of the match.</summary>
    public IReadOnlyList<BoardCell> SourcePositions { get; } = sourcePositions;
    public bool Movable => true;
    public bool ReadyToDestroy => true;
}

/// <summary>Fills a cell whose tile has just fallen away, until another one falls in.</summary>
public sealed class EmptyTile : ITile
{
    public TileColor Color => TileColor.UNDEFINED;
    public bool Movable => false;
    public bool ReadyToDestroy => true;
}
