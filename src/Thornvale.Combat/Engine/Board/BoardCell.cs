namespace Thornvale.Combat.Engine;

/// <summary>A place on the board. Row 0 is the bottom one; rows above the top are where new tiles fall from.</summary>
public readonly record struct BoardCell(int X, int Y)
{
    /// <summary>All eight cells around one are its neighbours.</summary>
    public bool IsNeighbourOf(BoardCell other) => Math.Max(Math.Abs(X - other.X), Math.Abs(Y - other.Y)) == 1;
}
