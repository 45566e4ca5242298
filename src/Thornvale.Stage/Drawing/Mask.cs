using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Clips what is below its object to the object's rectangle, to a round shape in it, or to a picture.</summary>
public sealed class Mask : Component
{
    const float Far = 1e5f;
    readonly SKRoundRect _round = new();
    Matrix3x2 _toPixels;
    Box _box;
    float _drawnRadius;
    Sprite? _drawnSprite;
    int _outerVersion;
    bool _upright;

    /// <summary>Corner radius in units; a large one makes a circle or a pill.</summary>
    public float Radius { get; set; }
    /// <summary>Clips to the opaque parts of this picture, stretched over the rectangle.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Which way it clips. What overhangs in the other one, such as a badge, is seen.</summary>
    public bool ClipX { get; set; } = true;
    public bool ClipY { get; set; } = true;

    /// <summary>What is seen, in the object's own space.</summary>
    internal Box Area
    {
        get
        {
            var box = Rect.Local;
            if (!ClipX) box = box with { X = -Far, W = 2 * Far };
            return ClipY ? box : box with { Y = -Far, H = 2 * Far };
        }
    }

    /// <summary>The next shaped mask around this one.</summary>
    internal Mask? Outer { get; private set; }
    internal int Version { get; private set; }

    /// <summary>Notes this frame's shape. Returns false for an upright rectangle, which needs no shape.</summary>
    internal bool Prepare(in Matrix3x2 toPixels, SKRectI bounds, Mask? outer)
    {
        _upright = toPixels.M12 == 0 && toPixels.M21 == 0;
        if (_upright && Radius <= 0 && Sprite == null) return false;
        var box = Area;
        if (toPixels == _toPixels && box == _box && Radius == _drawnRadius && Sprite == _drawnSprite && outer == Outer &&
            (outer?.Version ?? 0) == _outerVersion) return true;
        (_toPixels, _box, _drawnRadius, _drawnSprite, Outer, _outerVersion) = (toPixels, box, Radius, Sprite, outer, outer?.Version ?? 0);
        Version++;
        float radius = MathF.Min(Radius, MathF.Min(box.W, box.H) / 2);
        if (_upright) _round.SetRect(bounds, radius * MathF.Abs(toPixels.M11), radius * MathF.Abs(toPixels.M22));
        else _round.SetRect(new(box.X, box.Y, box.X + box.W, box.Y + box.H), radius, radius);
        return true;
    }

    /// <summary>Clips the canvas, outer masks first. End must follow.</summary>
    internal void Begin(SKCanvas c, SKRectI area)
    {
        Outer?.Begin(c, area);
        if (Sprite != null) { c.SaveLayer(area, null); return; }
        c.Save();
        if (_upright) { c.ClipRoundRect(_round, SKClipOperation.Intersect, antialias: true); return; }
        var before = c.TotalMatrix;
        c.Concat(_toPixels.ToSkia());
        c.ClipRoundRect(_round, SKClipOperation.Intersect, antialias: true);
        c.SetMatrix(before);
    }

    internal void End(SKCanvas c)
    {
        if (Sprite != null)
        {
            // A layer of its own, so that what lies outside the picture goes too.
            using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
            c.SaveLayer(keep);
            c.Concat(_toPixels.ToSkia());
            c.Scale(1, -1);
            var box = Sprite.Cover(_box, stretched: true);
            c.DrawImage(Sprite.Image, box.ToSkia(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            c.Restore();
        }
        c.Restore();
        Outer?.End(c);
    }

    internal bool Contains(Vector2 pixel)
    {
        if (!Matrix3x2.Invert(_toPixels, out var inverse)) return false;
        var p = Vector2.Transform(pixel, inverse);
        if (!_box.Contains(p)) return false;
        float radius = MathF.Min(Radius, MathF.Min(_box.W, _box.H) / 2);
        var beyond = Vector2.Abs(p - _box.Center) - _box.Size / 2 + new Vector2(radius);
        return (beyond.X <= 0 || beyond.Y <= 0 || beyond.LengthSquared() <= radius * radius) && Outer?.Contains(pixel) != false;
    }
}
