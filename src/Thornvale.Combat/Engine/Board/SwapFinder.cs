using System.Numerics;

namespace Thornvale.Combat.Engine;

/// <summary>
/// Tells which swaps match new tiles. An automatic battle asks this for every pair of neighbours in every move, so it works on one bit for each cell
/// instead of trying the swaps out.
/// </summary>
sealed class SwapFinder(int minCellCountToMatch)
{
    readonly ulong[] _cellsByColor = new ulong[(int)TileColor.COUNT];
    TileColor[] _colors = [];
    ulong _movable;
    ulong _activated;
    int _width;
    int _height;

    /// <summary>To be called for each new state of the board.</summary>
    public void Look(TileGrid grid)
    {
        (_width, _height, _activated, _movable) = (grid.Width, grid.Height, grid.ActivatedCells, 0);
        if (_colors.Length != _width * _height)
            _colors = new TileColor[_width * _height];
        Array.Clear(_cellsByColor);
        for (var bit = 0; bit < _colors.Length; bit++)
        {
            var tile = grid.GetTile(bit);
            var color = _colors[bit] = tile?.Color ?? TileColor.UNDEFINED;
            _cellsByColor[(int)color] |= 1UL << bit;
            if (tile is { Movable: true })
                _movable |= 1UL << bit;
        }
        _movable &= ~_activated;
    }

    /// <summary>Whether both tiles can be moved at all.</summary>
    public bool CanMove(BoardCell first, BoardCell second) => (_movable >> Bit(first) & _movable >> Bit(second) & 1) != 0;

    /// <summary>How many cells wait to be collected after the swap; 0 when it matches no new ones.</summary>
    public int CountMatched(BoardCell first, BoardCell second)
    {
        var after = _activated | LinesThrough(first, second) | LinesThrough(second, first);
        return after == _activated ? 0 : BitOperations.PopCount(after);
    }

    int Bit(BoardCell cell) => cell.X * _height + cell.Y;

    /// <summary>The lines through a cell once the tile of the other one lies in it.</summary>
    ulong LinesThrough(BoardCell cell, BoardCell other)
    {
        var bit = Bit(cell);
        var otherBit = Bit(other);
        var color = _colors[otherBit];
        var matching = color == TileColor.ANY ? ~_cellsByColor[0] : _cellsByColor[(int)color] | _cellsByColor[(int)TileColor.ANY];
        matching = color.CanMatchWith(_colors[bit]) ? matching | (1UL << otherBit) : matching & ~(1UL << otherBit);
        return Line(matching, bit, _height, cell.X, _width - 1 - cell.X) | Line(matching, bit, 1, cell.Y, _height - 1 - cell.Y);
    }

    /// <summary>The line that runs through a cell with a distance between its bits, if it is long enough.</summary>
    ulong Line(ulong matching, int bit, int distance, int cellsBefore, int cellsAfter)
    {
        var line = 1UL << bit;
        var length = 1;
        for (var next = bit - distance; cellsBefore > 0 && (matching >> next & 1) != 0; next -= distance, cellsBefore--, length++)
            line |= 1UL << next;
        for (var next = bit + distance; cellsAfter > 0 && (matching >> next & 1) != 0; next += distance, cellsAfter--, length++)
            line |= 1UL << next;
        return length >= minCellCountToMatch ? line : 0;
    }
}
