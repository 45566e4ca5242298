using System.Numerics;
using System.Text;

namespace Thornvale.Combat.Engine;

/// <summary>One state of the board: the tiles, which of them are matched and wait to be collected, and the blocks that they form.</summary>
public sealed class TileGrid
{
    readonly Slot[] _tiles;
    readonly List<TileBlock> _blocks = [];

    /// <summary>One bit for each cell, as <see cref="Bit" /> counts them.</summary>
    ulong _activated;

    /// <summary>An array of these is written faster than one of an interface, whose every entry would be checked.</summary>
    readonly record struct Slot(ITile? Tile);

    public TileGrid(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(width * height, 64);
        Width = width;
        Height = height;
        _tiles = new Slot[width * height];
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>The cells that wait to be collected.</summary>
    internal ulong ActivatedCells => _activated;

    internal int Bit(int x, int y) => x * Height + y;

    public bool ValidRange(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height;

    public bool ValidTile(int x, int y) => GetTile(x, y) != null;

    public ITile? GetTile(int x, int y) => ValidRange(x, y) ? _tiles[Bit(x, y)].Tile : null;

    internal ITile? GetTile(int bit) => _tiles[bit].Tile;

    public TileColor GetColor(int x, int y) => GetTile(x, y)?.Color ?? TileColor.UNDEFINED;

    public void SetTile(int x, int y, ITile tile, bool active)
    {
        if (!ValidRange(x, y))
            return;
        _tiles[Bit(x, y)] = new Slot(tile);
        SetActivated(Bit(x, y), active);
    }

    void SetActivated(int bit, bool active) => _activated = active ? _activated | (1UL << bit) : _activated & ~(1UL << bit);

    /// <summary>The cell is part of a match.</summary>
    public bool IsTileActivated(int x, int y) => ValidTile(x, y) && (_activated >> Bit(x, y) & 1) != 0;

    public bool IsTileReadyToDestroy(int x, int y) => IsTileActivated(x, y) && GetTile(x, y)!.ReadyToDestroy;

    public bool IsTileMovable(int x, int y) => GetTile(x, y) is { Movable: true } && !IsTileActivated(x, y);

    public void ActivateTile(int x, int y)
    {
        if (ValidTile(x, y))
            SetActivated(Bit(x, y), true);
    }

    public void SwapTiles(BoardCell first, BoardCell second)
    {
        if (!ValidTile(first.X, first.Y) || !ValidTile(second.X, second.Y))
            return;
        var (a, b) = (Bit(first.X, first.Y), Bit(second.X, second.Y));
        (_tiles[a], _tiles[b]) = (_tiles[b], _tiles[a]);
        var (activeA, activeB) = ((_activated >> a & 1) != 0, (_activated >> b & 1) != 0);
        SetActivated(a, activeB);
        SetActivated(b, activeA);
    }

    /// <summary>Adds a block, merged with those of its colour that lie in one line with it, and matches its cells.</summary>
    public void MakeBlock(TileBlock newBlock)
    {
        var merged = newBlock;
        var color = ColorOf(newBlock);
        for (var i = 0; i < _blocks.Count;)
        {
            if (ColorOf(_blocks[i]).CanMatchWith(color) && TileBlock.ParallelAndAdjacent(_blocks[i], newBlock))
            {
                merged = TileBlock.Merge(_blocks[i], merged, newBlock.LastAddedElement);
                _blocks.RemoveAt(i);
            }
            else
            {
                i++;
            }
        }
        _blocks.Add(merged);
        _activated |= CellsOf(newBlock);
    }

    TileColor ColorOf(TileBlock block) => GetColor(block.From.X, block.From.Y);

    /// <summary>The blocks that cross each other, such as the row and column of a T, each group together.</summary>
    public List<List<TileBlock>> GetMergedBlocks()
    {
        Span<int> groupOfBlock = stackalloc int[_blocks.Count];
        var groups = new List<List<TileBlock>>();
        for (var count = FindGroups(groupOfBlock); groups.Count < count;)
            groups.Add([]);
        for (var i = 0; i < _blocks.Count; i++)
            groups[groupOfBlock[i]].Add(_blocks[i]);
        return groups;
    }

    /// <summary>How many cells the groups have beyond a size, all together.</summary>
    internal int CountMergedTilesBeyond(int size)
    {
        Span<int> groupOfBlock = stackalloc int[_blocks.Count];
        var count = FindGroups(groupOfBlock);
        var extra = 0;
        for (var group = 0; group < count; group++)
        {
            var cells = 0UL;
            for (var i = 0; i < _blocks.Count; i++)
            {
                if (groupOfBlock[i] == group)
                    cells |= CellsOf(_blocks[i]);
            }
            extra += Math.Max(0, BitOperations.PopCount(cells) - size);
        }
        return extra;
    }

    /// <summary>Each block joins the first group with a block that it crosses, or starts a new one.</summary>
    int FindGroups(Span<int> groupOfBlock)
    {
        var count = 0;
        for (var i = 0; i < _blocks.Count; i++)
        {
            var group = count;
            for (var other = 0; other < i; other++)
            {
                if (groupOfBlock[other] < group && Crosses(_blocks[other], _blocks[i]))
                    group = groupOfBlock[other];
            }
            groupOfBlock[i] = group;
            if (group == count)
                count++;
        }
        return count;
    }

    bool Crosses(TileBlock first, TileBlock second) =>
        TileBlock.Intersecting(first, second) && ColorOf(first).CanMatchWith(ColorOf(second));

    ulong CellsOf(TileBlock block)
    {
        var cells = 0UL;
        for (var x = block.From.X; x <= block.To.X; x++)
        {
            for (var y = block.From.Y; y <= block.To.Y; y++)
                cells |= 1UL << Bit(x, y);
        }
        return cells;
    }

    /// <summary>Every cell of a group once, also cells that only lie between its lines.</summary>
    public List<BoardCell> GetMergedTilePositions(IReadOnlyList<TileBlock> mergedBlock)
    {
        var cells = new List<BoardCell>();
        var seen = 0UL;
        foreach (var block in mergedBlock)
        {
            for (var x = block.From.X; x <= block.To.X; x++)
            {
                for (var y = block.From.Y; y <= block.To.Y; y++)
                {
                    if ((seen >> Bit(x, y) & 1) == 0)
                        cells.Add(new BoardCell(x, y));
                    seen |= 1UL << Bit(x, y);
                }
            }
        }
        return cells;
    }

    public int CountActivatedTiles() => BitOperations.PopCount(_activated);

    public int CountTilesReadyToDestroy()
    {
        var count = 0;
        for (var i = 0; i < _tiles.Length; i++)
        {
            if ((_activated >> i & 1) != 0 && _tiles[i].Tile is { ReadyToDestroy: true })
                count++;
        }
        return count;
    }

    public void ResetActivatedTiles()
    {
        _activated = 0;
        _blocks.Clear();
    }

    public TileGrid Clone()
    {
        var clone = new TileGrid(Width, Height);
        clone.CopyFrom(this);
        return clone;
    }

    /// <summary>Takes over the state of another grid of the same size.</summary>
    internal void CopyFrom(TileGrid other)
    {
        other._tiles.CopyTo(_tiles, 0);
        _activated = other._activated;
        _blocks.Clear();
        _blocks.AddRange(other._blocks);
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        for (var x = 0; x < Width; x++)
        {
            for (var y = 0; y < Height; y++)
                text.Append($"({x},{y}) {GetTile(x, y)?.Color}\n");
        }
        return text.ToString();
    }
}
