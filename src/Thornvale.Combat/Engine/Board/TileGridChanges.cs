namespace Thornvale.Combat.Engine;

/// <summary>What happened to one cell: its tile came from another cell, or a combo tile was made for it.</summary>
public readonly record struct TileChange(bool Moved, BoardCell MoveFrom, bool Spawned);

/// <summary>How one state of the board came from the one before.</summary>
public sealed class TileGridChanges(int width, int height, TileGridChanges.ChangeReason reason)
{
    TileChange?[]? _changes;

    public int Width => width;
    public int Height => height;
    public ChangeReason Reason => reason;

    public TileChange? GetChanges(int x, int y) =>
        _changes != null && x >= 0 && x < width && y >= 0 && y < height ? _changes[x * height + y] : null;

    public void SetChanges(int x, int y, TileChange tileChange) => (_changes ??= new TileChange?[width * height])[x * height + y] = tileChange;

    /// <summary>The changes of two cells whose tiles changed places.</summary>
    internal void SetSwap(BoardCell first, BoardCell second)
    {
        SetChanges(first.X, first.Y, new TileChange(true, second, false));
        SetChanges(second.X, second.Y, new TileChange(true, first, false));
    }

    public enum ChangeReason
    {
        SwapTiles,
        CollectTiles,
        Reshuffle,
    }
}
