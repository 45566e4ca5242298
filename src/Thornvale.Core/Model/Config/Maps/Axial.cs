using System.Numerics;

namespace Thornvale.Core.Model.Config;

/// <summary>A place on a grid of hexagons: each row is shifted by half a column against the previous one.</summary>
public record struct Axial(int Q, int R)
{
    public static Axial operator +(Axial a, Axial b) => new(a.Q + b.Q, a.R + b.R);

    public static bool operator >=(Axial a, Axial b) => a.Q != b.Q ? a.Q > b.Q : a.R >= b.R;

    public static bool operator <=(Axial a, Axial b) => b >= a;

    /// <summary>The centre of the tile, in tiles.</summary>
    public readonly Vector2 GetVector2() => new(Q - 0.5f * R, 0.75f * R);

    public override readonly string ToString() => $"({Q}, {R})";
}
