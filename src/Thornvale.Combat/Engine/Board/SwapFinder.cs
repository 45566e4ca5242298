using System.Numerics;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Engine;

/// <summary>
/// Tells which swaps match new tiles. An automatic battle asks this for every pair of neighbours in every move, so it works on one bit for each cell
/// instead of trying the swaps out.
/// </summary>
ref struct SwapFinder
{
    readonly TileGrid _grid;
    readonly int _minimum;
    readonly Span<ulong> _cellsByColor;
    readonly ulong _filled;

    public SwapFinder(TileGrid grid, int minimum, Span<ulong> cellsByColor)
    {
        _grid = grid;
        _minimum = minimum;
        _cellsByColor = cellsByColor;
        cellsByColor.Clear();
        for (var x = 0; x < grid.Width; x++)
        {
            for (var y = 0; y < grid.Height; y++)
                cellsByColor[(int)grid.GetColor(x, y)] |= 1UL << grid.Bit(x, y);
        }
        foreach (var cells in cellsByColor[1..])
            _filled |= cells;
    }

    /// <summary>The cells that wait to be collected after the swap, when it matches new ones; otherwise 0.</summary>
    public readonly int CountMatched(BoardCell first, BoardCell second)
    {
        var before = _grid.ActivatedCells;
        var after = before | LinesThrough(first, second) | LinesThrough(second, first);
        return after == before ? 0 : BitOperations.PopCount(after);
    }

    /// <summary>The lines through a cell once the tile of the other one lies in it.</summary>
    readonly ulong LinesThrough(BoardCell cell, BoardCell other)
    {
        var color = _grid.GetColor(other.X, other.Y);
        var matching = color == TileColor.ANY ? _filled : _cellsByColor[(int)color] | _cellsByColor[(int)TileColor.ANY];
        var otherBit = 1UL << _grid.Bit(other.X, other.Y);
        matching = color.CanMatchWith(_grid.GetColor(cell.X, cell.Y)) ? matching | otherBit : matching & ~otherBit;

        var bit = _grid.Bit(cell.X, cell.Y);
        return Line(matching, bit, _grid.Height, cell.X, _grid.Width - 1 - cell.X) | Line(matching, bit, 1, cell.Y, _grid.Height - 1 - cell.Y);
    }

    /// <summary>The line that runs through a cell with a distance between its bits, if it is long enough.</summary>
    readonly ulong Line(ulong matching, int bit, int distance, int cellsBefore, int cellsAfter)
    {
        var line = 1UL << bit;
        var length = 1;
        for (var next = bit - distance; cellsBefore > 0 && (matching >> next & 1) != 0; next -= distance, cellsBefore--, length++)
            line |= 1UL << next;
        for (var next = bit + distance; cellsAfter > 0 && (matching >> next & 1) != 0; next += distance, cellsAfter--, length++)
            line |= 1UL << next;
        return length >= _minimum ? line : 0;
    }
}
