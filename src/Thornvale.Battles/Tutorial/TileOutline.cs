using System.Numerics;

namespace Thornvale.Battles.Tutorial;

/// <summary>The line around tiles that touch each other.</summary>
public static class TileOutline
{
    const int PointsInArch = 6;

    /// <summary>Its corners, against the clock. They count in cells from the board's lower left corner.</summary>
    public static IReadOnlyList<Vector2> Corners(IReadOnlyCollection<BoardCell> tiles)
    {
        var sides = new Dictionary<Vector2, Vector2>();
        foreach (var tile in tiles)
        {
            var (x, y) = tile;
            Vector2 a = new(x, y), b = new(x + 1, y), c = new(x + 1, y + 1), d = new(x, y + 1);
            AddSide(a, b, new(x, y - 1));
            AddSide(b, c, new(x + 1, y));
            AddSide(c, d, new(x, y + 1));
            AddSide(d, a, new(x - 1, y));
        }
        var corners = new List<Vector2>();
        var (at, way) = (sides.Keys.MinBy(point => (point.Y, point.X)), Vector2.Zero);
        while (sides.Remove(at, out var next))
        {
            if (next - at != way) corners.Add(at);
            (at, way) = (next, next - at);
        }
        return corners;

        void AddSide(Vector2 from, Vector2 to, BoardCell beyond)
        {
            if (!tiles.Contains(beyond)) sides[from] = to;
        }
    }

    /// <summary>The way once around with round corners.</summary>
    /// <param name="arch">How far a corner reaches along its sides, in parts of a cell.</param>
    public static MotionPath Rounded(IReadOnlyCollection<BoardCell> tiles, Vector2 cellSize, float arch)
    {
        var corners = Corners(tiles);
        var points = new List<Vector2>();
        for (var i = 0; i < corners.Count; i++)
        {
            var corner = corners[i];
            points.AddRange(MotionPath.Bezier(Towards(corners[(i + corners.Count - 1) % corners.Count]), corner, corner,
                Towards(corners[(i + 1) % corners.Count]), PointsInArch).Samples);

            Vector2 Towards(Vector2 other) => corner + Vector2.Normalize(other - corner) * arch;
        }
        return MotionPath.Straight([.. points.Append(points[0]).Select(point => point * cellSize)]);
    }
}
