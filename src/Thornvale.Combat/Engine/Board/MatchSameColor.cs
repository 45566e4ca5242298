namespace Thornvale.Combat.Engine;

/// <summary>Finds straight lines of one colour that are long enough to match.</summary>
public sealed class MatchSameColor(BattlefieldConfig config)
{
    static readonly BoardCell Right = new(1, 0);
    static readonly BoardCell Up = new(0, 1);

    /// <summary>Whether a line runs through the cell.</summary>
    public bool DetectMatches(TileGrid state, int x, int y) =>
        IsLongEnough(FindLine(state, new BoardCell(x, y), Right)) || IsLongEnough(FindLine(state, new BoardCell(x, y), Up));

    bool IsLongEnough(TileBlock line) => line.Length >= config.MinCellCountToMatch;

    /// <summary>Makes blocks of the horizontal and the vertical line through a cell. All tiles are compared with the one in that cell.</summary>
    public void MarkLinesThrough(TileGrid state, BoardCell cell)
    {
        Mark(state, FindLine(state, cell, Right));
        Mark(state, FindLine(state, cell, Up));
    }

    /// <summary>Makes blocks of all lines: the rows from the bottom, then the columns from the left.</summary>
    public void MarkAllLines(TileGrid state)
    {
        for (var y = 0; y < state.Height; y++)
            MarkRuns(state, new BoardCell(0, y), Right, state.Width);
        for (var x = 0; x < state.Width; x++)
            MarkRuns(state, new BoardCell(x, 0), Up, state.Height);
    }

    void MarkRuns(TileGrid state, BoardCell start, BoardCell direction, int length)
    {
        for (var passed = 0; passed < length;)
        {
            var end = FindEnd(state, start, direction);
            var run = new TileBlock(start, end, end);
            Mark(state, run);
            passed += run.Length;
            start = new BoardCell(end.X + direction.X, end.Y + direction.Y);
        }
    }

    void Mark(TileGrid state, TileBlock line)
    {
        if (IsLongEnough(line))
            state.MakeBlock(line);
    }

    static TileBlock FindLine(TileGrid state, BoardCell center, BoardCell direction) => new(
        FindEnd(state, center, new BoardCell(-direction.X, -direction.Y)), center, FindEnd(state, center, direction));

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
