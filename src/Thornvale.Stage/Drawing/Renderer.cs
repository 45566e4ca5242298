using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Flattens the tree into a draw list each frame, compares it with the frame on the screen and draws the areas that differ,
/// on several threads. Nothing has to report a change: whatever differs is redrawn.
/// </summary>
public sealed class Renderer
{
    /// <summary>More than there are threads, for what happens in a frame is often in one place.</summary>
    const int Strips = 24;

    /// <summary>Falls on what the pointer is on.</summary>
    static readonly SKPaint Light = new()
    {
        ColorFilter = SKColorFilter.CreateColorMatrix([1.12f, 0, 0, 0, .05f, 0, 1.12f, 0, 0, .05f, 0, 0, 1.12f, 0, .05f, 0, 0, 0, 1, 0]),
    };

    readonly Game _game;
    readonly Damage _damage = new();
    readonly Action<int> _drawStrip;
    readonly Action<Graphic, Exception> _fail;
    DrawList _now, _drawn;
    bool _isDrawn;
    SKRectI _screen, _changed;
    TargetCanvas[] _canvases = [];
    (nint Pixels, int RowBytes, SKSizeI Size) _target;

    internal Renderer(Game game)
    {
        _game = game;
        _now = new(game.SortingLayers, Fail);
        _drawn = new(game.SortingLayers, Fail);
        _fail = Fail;
        _drawStrip = DrawStrip;
    }

    /// <summary>What shows where nothing is drawn.</summary>
    public SKColor Background { get; set; } = new(0x14, 0x0a, 0x26);
    /// <summary>The areas that the last frame drew anew.</summary>
    public IReadOnlyList<SKRectI> Damage => _damage.Areas;
    /// <summary>What the current frame draws, the lowest first.</summary>
    public ReadOnlySpan<DrawItem> Items => _now.Items;

    /// <summary>Fills the draw list.</summary>
    internal void Collect(in Matrix3x2 view, SKRectI screen)
    {
        if (_isDrawn) (_now, _drawn, _isDrawn) = (_drawn, _now, false);
        _screen = screen;
        _now.Begin(view, _game.Input.Pointed?.Object);
        foreach (var scene in _game.SceneList) _now.Add(scene.Root, screen);
        _now.End();
    }

    /// <summary>Draws the collected frame into pixels that still hold the last one, unless everything is asked for.</summary>
    internal void Draw(SKPixmap target, bool everything)
    {
        if (everything) _damage.All(_screen); else _damage.Find(_now, _drawn, _screen);
        _isDrawn = true;
        long area = 0;
        _changed = SKRectI.Empty;
        foreach (var r in _damage.Areas)
        {
            area += (long)r.Width * r.Height;
            _changed = _changed.IsEmpty ? r : SKRectI.Union(_changed, r);
        }
        if (area == 0) return;
        Aim(target);
        if (area < Crew.WorthIt) DrawStrip(0, _changed);
        else Crew.Run(Strips, _drawStrip);
    }

    void Aim(SKPixmap target)
    {
        var now = (target.GetPixels(), target.RowBytes, target.Size);
        if (now == _target) return;
        foreach (var canvas in _canvases) canvas.Dispose();
        _canvases = [.. Enumerable.Range(0, Strips).Select(_ => new TargetCanvas(target))];
        _target = now;
    }

    /// <summary>The rows between the first change and the last are shared out evenly.</summary>
    void DrawStrip(int part)
    {
        int Row(int part) => _changed.Top + _changed.Height * part / Strips;
        DrawStrip(part, new(_changed.Left, Row(part), _changed.Right, Row(part + 1)));
    }

    void DrawStrip(int canvas, SKRectI strip)
    {
        var (c, paint) = (_canvases[canvas].Canvas, _canvases[canvas].Paint);
        foreach (var area in _damage.Areas)
        {
            var part = SKRectI.Intersect(area, strip);
            if (part.IsEmpty) continue;
            c.Save();
            c.ClipRect(part);
            c.Clear(Background);
            DrawItems(c, paint, part, _now, _fail);
            c.Restore();
        }
    }

    /// <summary>Draws the part of a list that touches an area. A graphic that throws is left out and handed to the caller.</summary>
    internal static void DrawItems(SKCanvas c, SKPaint paint, SKRectI area, DrawList list, Action<Graphic, Exception> failed)
    {
        int depth = c.SaveCount;
        var clip = SKRectI.Empty;
        bool clipped = false;
        Mask? shape = null;
        for (int i = 0; i < list.Count; i++)
        {
            ref var item = ref list[i];
            if (!item.Draws || !item.Visible.Touches(area)) continue;
            if (shape != item.Shape)
            {
                if (clipped) { c.Restore(); clipped = false; }
                shape?.End(c);
                shape = item.Shape;
                shape?.Begin(c, area);
            }
            // A clip is set only for items that reach past it.
            bool inside = item.Clip.Holds(item.Bounds);
            if (clipped && (inside || clip != item.Clip)) { c.Restore(); clipped = false; }
            if (!inside && !clipped)
            {
                c.Save();
                c.ClipRect(clip = item.Clip);
                clipped = true;
            }
            try
            {
                if (item.Lit) c.SaveLayer(item.Bounds, Light);
                item.Graphic.Draw(c, paint, item);
                if (item.Lit) c.Restore();
            }
            catch (Exception e)
            {
                failed(item.Graphic, e);
                c.RestoreToCount(depth); // it may have left the canvas in any state
                (clipped, shape) = (false, null);
            }
        }
        if (clipped) c.Restore();
        shape?.End(c);
    }

    /// <summary>On any thread. It would throw again in every frame, so it is switched off.</summary>
    internal void Fail(Graphic graphic, Exception error) => _game.Loop.Post(() =>
    {
        if (!graphic.Enabled) return; // other threads met it too
        graphic.Enabled = false;
        _game.Report(error, graphic);
    });

    /// <summary>The topmost graphic under a pixel that the pointer can find.</summary>
    internal Graphic? Hit(Vector2 pixel)
    {
        for (int i = _now.Count - 1; i >= 0; i--) if (IsHit(_now[i], pixel)) return _now[i].Graphic;
        return null;
    }

    internal void HitAll(Vector2 pixel, List<SceneObject> found)
    {
        for (int i = _now.Count - 1; i >= 0; i--)
            if (IsHit(_now[i], pixel) && !found.Contains(_now[i].Graphic.Object)) found.Add(_now[i].Graphic.Object);
    }

    static bool IsHit(in DrawItem item, Vector2 pixel)
    {
        int x = (int)MathF.Floor(pixel.X), y = (int)MathF.Floor(pixel.Y);
        return item.Input && item.Clip.Contains(x, y) && item.Graphic.ActiveAndEnabled && Matrix3x2.Invert(item.ToPixels, out var inverse) &&
            item.Graphic.Hits(Vector2.Transform(pixel, inverse)) && item.Shape?.Contains(pixel) != false;
    }
}
