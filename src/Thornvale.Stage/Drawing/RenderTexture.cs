using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Draws what is below its object into a picture instead of onto the screen; a TextureImage shows it.</summary>
public sealed class RenderTexture : Component
{
    readonly SKPaint _paint = new() { IsAntialias = true };
    DrawList? _now, _drawn;
    SKSurface? _surface;
    SKRectI _area;
    long _frame = -1;

    /// <summary>The picture as it is now; it changes when what is below does. None while the object is inactive.</summary>
    public SKImage? Picture { get; private set; }
    internal int Version { get; private set; }

    /// <summary>Draws once a frame at most, and only when someone looks.</summary>
    internal void Refresh()
    {
        if (!ActiveAndEnabled || _frame == Game.Renderer.Frame) return;
        _frame = Game.Renderer.Frame;
        float scale = Game.View.M11;
        var size = Rect.Size * scale;
        var area = new SKRectI(0, 0, Math.Max(1, (int)MathF.Round(size.X)), Math.Max(1, (int)MathF.Round(size.Y)));
        // Its own rectangle fills the picture, wherever the object stands and however it is turned.
        if (!Matrix3x2.Invert(Rect.World, out var toLocal)) return;
        var box = Rect.Local;
        var renderer = Game.Renderer;
        var before = _now ?? new(Game.SortingLayers, renderer.Fail);
        (_now, _drawn) = (_drawn ?? new(Game.SortingLayers, renderer.Fail), before);
        _now.Begin(toLocal * new Matrix3x2(scale, 0, 0, -scale, -box.X * scale, (box.Y + box.H) * scale));
        _now.Add(Object, area);
        _now.End();
        if (area == _area && Picture != null && _now.SameAs(before)) return;
        if (area != _area || _surface == null)
        {
            _surface?.Dispose();
            _surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
            _area = area;
        }
        _surface.Canvas.Clear(SKColor.Empty);
        Renderer.DrawItems(_surface.Canvas, _paint, area, _now, renderer.Fail);
        Picture?.Dispose();
        Picture = _surface.Snapshot();
        Version++;
    }

    protected override void OnDisable()
    {
        Picture?.Dispose();
        _surface?.Dispose();
        (Picture, _surface, _frame) = (null, null, -1);
        Version++;
    }
}
