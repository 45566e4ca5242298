using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>One graphic of one frame. Two equal items draw the same pixels.</summary>
public struct DrawItem
{
    public Graphic Graphic;
    public int Version;
    public SKColor Tint;
    /// <summary>Of all canvas groups around it; the tint has the graphic's own.</summary>
    public float Alpha;
    public Matrix3x2 ToPixels;
    public SKRectI Bounds, Clip;
    /// <summary>The innermost mask around it that is no upright rectangle.</summary>
    internal Mask? Shape;
    internal int ShapeVersion;
    /// <summary>Whether the pointer finds it.</summary>
    public bool Input;
    /// <summary>Brighter than it is: the pointer is on its control.</summary>
    internal bool Lit;

    /// <summary>The paint's alpha for pixels that have the tint's colour already.</summary>
    public readonly byte Opacity => (byte)(Alpha * Tint.Alpha + .5f);
    /// <summary>A transparent one is there for the pointer only.</summary>
    internal readonly bool Draws => Alpha > 0 && Tint.Alpha > 0;
    /// <summary>The pixels that it changes at most.</summary>
    public readonly SKRectI Visible => Draws ? SKRectI.Intersect(Bounds, Clip) : SKRectI.Empty;

    internal readonly bool Same(in DrawItem o) =>
        Graphic == o.Graphic && Version == o.Version && Alpha == o.Alpha && Tint == o.Tint && ToPixels == o.ToPixels &&
        Bounds == o.Bounds && Clip == o.Clip && Shape == o.Shape && ShapeVersion == o.ShapeVersion && Lit == o.Lit;
}
