#nullable disable
using System.Numerics;
using SkiaSharp;
namespace Thornvale.Stage;

/// <summary>A drawing layer: its graphics are drawn after every canvas of a lower (layer, order).</summary>
public sealed class Canvas : Component
{
    public int SortingLayer, SortingOrder;
    public bool Input = true;
    /// <summary>A nested canvas keeps its parent's place in the order unless it overrides it.</summary>
    public bool OverrideSorting;
    protected override void OnEnable() => Object.Scene.Game.Canvases.Add(this);
    protected override void OnDisable() => Object.Scene.Game.Canvases.Remove(this);
}

public sealed class CanvasGroup : Component { public float Alpha = 1; public bool Interactable = true, BlocksRaycasts = true; }

/// <summary>Clips what is below its object to the object's rectangle.</summary>
public sealed class Mask : Component { }

/// <summary>Something that draws. Each change of looks raises Version, which is all the renderer compares.</summary>
public abstract class Graphic : Component
{
    SKColor _color = SKColors.White;
    public int Version { get; private set; }
    public bool Raycast = true;
    public SKColor Color { get => _color; set { if (_color != value) { _color = value; Changed(); } } }
    public float Alpha { get => _color.Alpha / 255f; set => Color = _color.WithAlpha((byte)Math.Clamp(value * 255 + .5f, 0, 255)); }
    protected void Changed() => Version++;

    /// <summary>Main thread: make what Draw needs (scaled pixels, shaped text) and say which pixels it will touch.</summary>
    internal abstract SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint);
    /// <summary>Any thread, read only.</summary>
    internal abstract void Draw(SKCanvas c, SKPaint paint, in DrawItem item);

    protected static bool Upright(in Matrix3x2 m) => m.M12 == 0 && m.M21 == 0 && m.M11 > 0 && m.M22 < 0;
    protected SKRectI Outer(in Matrix3x2 m, Box b, float pad = 1)
    {
        Vector2 p0 = Vector2.Transform(b.Min, m), p1 = Vector2.Transform(b.Max, m), p2 = Vector2.Transform(new(b.X, b.Y + b.H), m), p3 = Vector2.Transform(new(b.X + b.W, b.Y), m);
        var lo = Vector2.Min(Vector2.Min(p0, p1), Vector2.Min(p2, p3));
        var hi = Vector2.Max(Vector2.Max(p0, p1), Vector2.Max(p2, p3));
        return new((int)MathF.Floor(lo.X - pad), (int)MathF.Floor(lo.Y - pad), (int)MathF.Ceiling(hi.X + pad), (int)MathF.Ceiling(hi.Y + pad));
    }
}
