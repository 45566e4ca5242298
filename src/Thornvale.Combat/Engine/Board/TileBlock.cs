namespace Thornvale.Combat.Engine;

/// <summary>A line of matched cells, or several merged into the rectangle around them. A combo tile made of it lies in the cell added last.</summary>
public readonly record struct TileBlock(BoardCell From, BoardCell LastAddedElement, BoardCell To)
{
    public int Length => Math.Max(To.X - From.X, To.Y - From.Y) + 1;

    public static bool Intersecting(TileBlock first, TileBlock second) =>
        first.From.X <= second.To.X && second.From.X <= first.To.X && first.From.Y <= second.To.Y && second.From.Y <= first.To.Y;

    /// <summary>Whether two blocks make one longer line. Blocks in one row or column always do, even with other cells between them.</summary>
    public static bool ParallelAndAdjacent(TileBlock first, TileBlock second)
    {
        var hull = Merge(first, second, default);
        if (hull.From.X != hull.To.X && hull.From.Y != hull.To.Y)
            return false;
        return Intersecting(first, second) || hull.Length >= first.Length + second.Length;
    }

    public static TileBlock Merge(TileBlock first, TileBlock second, BoardCell lastAddedElement) => new(
        new BoardCell(Math.Min(first.From.X, second.From.X), Math.Min(first.From.Y, second.From.Y)),
        lastAddedElement,
        new BoardCell(Math.Max(first.To.X, second.To.X), Math.Max(first.To.Y, second.To.Y)));
}
