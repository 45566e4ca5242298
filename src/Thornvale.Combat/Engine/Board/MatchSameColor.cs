using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Engine;

/// <summary>Finds straight lines of one colour that are long enough to match.</summary>
public sealed class MatchSameColor(BattlefieldConfig config)
{
    static readonly BoardCell Right = new(1, 0);
    static readonly BoardCell Up = new(0, 1);

    /// <summary>The horizontal and the vertical line through a cell. All tiles are compared with the one in that cell.</summary>
    public List<TileBlock> MakeBlocksAroundPosition(TileGrid state, int x, int y)
    {
        var blocks = new List<TileBlock>(2);
        AddLineThrough(state, new BoardCell(x, y), Right, blocks);
        AddLineThrough(state, new BoardCell(x, y), Up, blocks);
        return blocks;
    }

    /// <summary>Whether a line runs through the cell.</summary>
    public bool DetectMatches(TileGrid state, int x, int y) =>
        LineThrough(state, new BoardCell(x, y), Right).Length >= config.MinCellCountToMatch ||
        LineThrough(state, new BoardCell(x, y), Up).Length >= config.MinCellCountToMatch;

    /// <summary>Every line of the board: the rows from the bottom, then the columns from the left.</summary>
    public List<TileBlock> MakeAllBlocks(TileGrid state)
    {
        var blocks = new List<TileBlock>();
        for (var y = 0; y < state.Height; y++)
            AddRuns(state, new BoardCell(0, y), Right, state.Width, blocks);
        for (var x = 0; x < state.Width; x++)
            AddRuns(state, new BoardCell(x, 0), Up, state.Height, blocks);
        return blocks;
    }

    void AddLineThrough(TileGrid state, BoardCell center, BoardCell direction, List<TileBlock> blocks)
    {
        var line = LineThrough(state, center, direction);
        if (line.Length >= config.MinCellCountToMatch)
            blocks.Add(line);
    }

    static TileBlock LineThrough(TileGrid state, BoardCell center, BoardCell direction) => new(
        FindEnd(state, center, new BoardCell(-direction.X, -direction.Y)), center, FindEnd(state, center, direction));

    void AddRuns(TileGrid state, BoardCell start, BoardCell direction, int length, List<TileBlock> blocks)
    {
        for (var passed = 0; passed < length;)
        {
            var end = FindEnd(state, start, direction);
            var run = new TileBlock(start, end, end);
            if (run.Length >= config.MinCellCountToMatch)
                blocks.Add(run);
            passed += run.Length;
            start = new BoardCell(end.X + direction.X, end.Y + direction.Y);
        }
    }

    /// <summary>The last cell in a direction whose tile, like all before it, matches the first one.</summary>
    static BoardCell FindEnd(TileGrid state, BoardCell start, BoardCell direction)
    {
        var color = state.GetColor(start.X, start.Y);
        var end = start;
        while (true)
        {
            var next = new BoardCell(end.X + direction.X, end.Y + direction.Y);
            if (!color.CanMatchWith(state.GetColor(next.X, next.Y)))
                return end;
            end = next;
        }
    }
}
