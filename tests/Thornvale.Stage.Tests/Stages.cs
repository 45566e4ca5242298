using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

/// <summary>Short ways to build the small trees that tests need.</summary>
static class Stages
{
    public static MemoryLog Log(this Game game) => (MemoryLog)game.Log;

    /// <summary>An object that fills the screen, with a canvas.</summary>
    public static SceneObject Canvas(this Game game, int order = 0)
    {
        var o = new SceneObject("canvas" + order);
        o.Rect.Fill();
        o.Add(new Canvas { SortingOrder = order });
        return (game.Scene("test") ?? game.NewScene("test")).AddRoot(o);
    }

    /// <summary>An object with its lower left corner at a place in the parent.</summary>
    public static SceneObject At(this SceneObject parent, string name, float x, float y, float w, float h)
    {
        var o = new SceneObject(name, parent);
        o.Rect.AnchorMin = o.Rect.AnchorMax = o.Rect.Pivot = Vector2.Zero;
        o.Rect.AnchoredPosition = new(x, y);
        o.Rect.SizeDelta = new(w, h);
        return o;
    }

    public static Image Image(this SceneObject o, SKColor color)
    {
        var image = o.Add<Image>();
        image.Sprite = White;
        image.Color = color;
        return image;
    }

    public static readonly Sprite White = Make(c => c.Clear(SKColors.White));
    public static readonly Sprite Disc = Make(c => { using var p = new SKPaint { Color = SKColors.White, IsAntialias = true }; c.DrawCircle(32, 32, 30, p); });

    static Sprite Make(Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColor.Empty);
        draw(surface.Canvas);
        return new Sprite("test", surface.Snapshot());
    }
}
