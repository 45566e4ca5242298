using System.Numerics;

namespace Thornvale.Stage;

/// <summary>All settings of a rectangle, as templates keep them.</summary>
struct RectValues
{
    public Vector2 AnchorMin, AnchorMax, Pivot, Position, Size, Scale;
    public float Rotation;
    public static readonly RectValues Default = new() { AnchorMin = new(.5f), AnchorMax = new(.5f), Pivot = new(.5f), Scale = Vector2.One };
}
