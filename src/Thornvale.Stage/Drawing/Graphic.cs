using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Something that draws. Each change of looks raises Version, which is what the renderer compares.</summary>
public abstract class Graphic : Component
{
    SKColor _color = SKColors.White;

    public int Version { get; private set; }
    /// <summary>Whether the pointer finds it. A transparent graphic is found too.</summary>
    public bool Raycast { get; set; } = true;
    public SKColor Color { get => _color; set { if (_color != value) { _color = value; Changed(); } } }
    public float Alpha { get => _color.Alpha / 255f; set => Color = _color.WithAlpha((byte)Math.Clamp(value * 255 + .5f, 0, 255)); }

    protected void Changed()
    {
        Version++;
        Object?.ExtentChanged();
    }

    /// <summary>On the main thread: makes what Draw needs (scaled pixels, shaped text) and says which pixels it will touch.</summary>
    /// <param name="toPixels">From the rectangle's own space to pixels, y down.</param>
    protected internal abstract SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint);

    /// <summary>On any thread, several at once: only reads. The paint is the thread's own.</summary>
    protected internal abstract void Draw(SKCanvas c, SKPaint paint, in DrawItem item);

    /// <summary>
    /// The part of its own space that it may draw in, or none when it cannot tell. Groups of objects out of view are skipped by
    /// it, so that long lists stay cheap.
    /// </summary>
    protected internal virtual Box? Extent => null;

    /// <summary>Whether a point of its own space belongs to it.</summary>
    protected internal virtual bool Hits(Vector2 local) => Rect.Local.Contains(local);

    /// <summary>Neither turned nor mirrored: whole pixels can be copied.</summary>
    protected static bool Upright(in Matrix3x2 m) => m.M12 == 0 && m.M21 == 0 && m.M11 > 0 && m.M22 < 0;

    /// <summary>The pixels around a box of its own space, with one more on each side for smooth edges.</summary>
    protected internal static SKRectI Outer(in Matrix3x2 m, Box b)
    {
        var (lo, hi) = ((Extent)b).To(m);
        return new((int)MathF.Floor(lo.X - 1), (int)MathF.Floor(lo.Y - 1), (int)MathF.Ceiling(hi.X + 1), (int)MathF.Ceiling(hi.Y + 1));
    }
}
