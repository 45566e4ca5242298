#nullable disable
using System.Numerics;
using SkiaSharp;
namespace Thornvale.Stage;

/// <summary>One graphic of one frame. Two equal items draw the same pixels.</summary>
public struct DrawItem
{
    public Graphic Graphic; public int Version; public SKColor Tint; public float Alpha;
    public Matrix3x2 ToPixels; public SKRectI Bounds, Clip; public int Canvas; public bool Input;
    public readonly bool Same(in DrawItem o) => Graphic == o.Graphic && Version == o.Version && Alpha == o.Alpha && Tint == o.Tint && ToPixels == o.ToPixels && Bounds == o.Bounds && Clip == o.Clip;
    public readonly SKRectI Visible => SKRectI.Intersect(Bounds, Clip);
}

public enum DrawMode { All, Pictures, Layers, Damage }

/// <summary>
/// Flattens the tree into a list of draw items each frame, compares it with the last frame's list and draws.
/// Nothing has to report a change: whatever differs is redrawn.
/// </summary>
public sealed class Renderer
{
    readonly Game _game;
    DrawItem[] _now = new DrawItem[256], _last = new DrawItem[256];
    int _count, _lastCount;
    readonly List<(Canvas canvas, int order)> _order = new();
    readonly List<CanvasCache> _caches = new();
    readonly List<SKRectI> _damage = new();
    Matrix3x2 _view; SKRectI _screen; int _canvas;

    public DrawMode Mode = DrawMode.All;
    /// <summary>Horizontal strips drawn on as many threads (raster only).</summary>
    public int Threads = 1;
    public IReadOnlyList<SKRectI> Damage => _damage;
    public int Count => _count;
    public ReadOnlySpan<DrawItem> Items => _now.AsSpan(0, _count);
    sealed class CanvasCache { public int From, To, LastFrom, LastTo; public bool Changed; public int Still; public SKPicture Picture; public SKSurface Layer; }

    public Renderer(Game game) => _game = game;

    /// <summary>Fills the item list. view maps world units to pixels.</summary>
    public void Collect(in Matrix3x2 view, SKRectI screen)
    {
        (_now, _last) = (_last, _now); _lastCount = _count; _count = 0;
        _view = view; _screen = screen;
        _order.Clear();
        for (int i = 0; i < _game.Canvases.Count; i++) if (IsRoot(_game.Canvases[i])) _order.Add((_game.Canvases[i], i));
        _order.Sort(static (a, b) => a.canvas.SortingLayer != b.canvas.SortingLayer ? a.canvas.SortingLayer.CompareTo(b.canvas.SortingLayer) : a.canvas.SortingOrder != b.canvas.SortingOrder ? a.canvas.SortingOrder.CompareTo(b.canvas.SortingOrder) : a.order.CompareTo(b.order));
        while (_caches.Count < _order.Count) _caches.Add(new());
        for (_canvas = 0; _canvas < _order.Count; _canvas++)
        {
            var cache = _caches[_canvas]; cache.LastFrom = cache.From; cache.LastTo = cache.To; cache.From = _count;
            var o = _order[_canvas].canvas.Object; var (alpha, input) = Inherited(o.Parent);
            Walk(o, alpha, input && _order[_canvas].canvas.Input, InheritedClip(o.Parent));
            cache.To = _count;
            cache.Changed = !SameRange(cache);
            cache.Still = cache.Changed ? 0 : cache.Still + 1;
        }
    }

    static bool IsRoot(Canvas c) => c.OverrideSorting || c.Object.Parent?.GetInParents<Canvas>() == null;
    static (float, bool) Inherited(SceneObject o)
    {
        float a = 1; bool input = true;
        for (; o != null; o = o.Parent) if (o.Get<CanvasGroup>() is { } g) { a *= g.Alpha; input &= g.Interactable; }
        return (a, input);
    }
    SKRectI InheritedClip(SceneObject o)
    {
        var clip = _screen;
        for (; o != null; o = o.Parent) if (o.Get<Mask>() is { ActiveAndEnabled: true }) clip = SKRectI.Intersect(clip, ClipOf(o));
        return clip;
    }
    SKRectI ClipOf(SceneObject o)
    {
        var m = o.Rect.World * _view; var b = o.Rect.Local;
        Vector2 p = Vector2.Transform(b.Min, m), q = Vector2.Transform(b.Max, m);
        return new((int)MathF.Round(MathF.Min(p.X, q.X)), (int)MathF.Round(MathF.Min(p.Y, q.Y)), (int)MathF.Round(MathF.Max(p.X, q.X)), (int)MathF.Round(MathF.Max(p.Y, q.Y)));
    }

    void Walk(SceneObject o, float alpha, bool input, SKRectI clip)
    {
        if (!o.Active) return;
        var list = o.ComponentList;
        for (int i = 0; i < list.Count; i++)
        {
            var c = list[i];
            if (!c.ActiveAndEnabled) continue;
            if (c is Graphic g)
            {
                var m = o.Rect.World * _view;
                var bounds = g.Prepare(m, g.Color);
                if (!SKRectI.Intersect(bounds, clip).IsEmpty && alpha > 0) Push(new DrawItem { Graphic = g, Version = g.Version, Tint = g.Color, Alpha = alpha, ToPixels = m, Bounds = bounds, Clip = clip, Canvas = _canvas, Input = input && g.Raycast });
            }
            else if (c is CanvasGroup cg) { alpha *= cg.Alpha; input &= cg.Interactable; }
            else if (c is Mask) { clip = SKRectI.Intersect(clip, ClipOf(o)); if (clip.IsEmpty) return; }
            else if (c is Canvas { OverrideSorting: true } cv && _order[_canvas].canvas != cv) return;
        }
        var children = o.ChildList;
        for (int i = 0; i < children.Count; i++) Walk(children[i], alpha, input, clip);
    }

    void Push(in DrawItem item)
    {
        if (_count == _now.Length) Array.Resize(ref _now, _count * 2);
        _now[_count++] = item;
    }

    bool SameRange(CanvasCache c)
    {
        if (c.To - c.From != c.LastTo - c.LastFrom || c.LastTo > _lastCount) return false;
        for (int i = c.From, j = c.LastFrom; i < c.To; i++, j++) if (!_now[i].Same(_last[j])) return false;
        return true;
    }

    /// <summary>Rectangles that differ from the last frame, on a grid of tiles joined into rows and blocks.</summary>
    const int Tile = 32;
    public float FullAbove = .7f, DamageArea; public int DamageCount;
    ulong[] _tiles = new ulong[256];
    public void FindDamage()
    {
        _damage.Clear(); Array.Clear(_tiles);
        int head = 0, n = Math.Min(_count, _lastCount);
        if (_count == _lastCount)
        {
            for (int i = 0; i < n; i++) if (!_now[i].Same(_last[i])) { Mark(_now[i].Visible); Mark(_last[i].Visible); }
        }
        else
        {   // items came or went: all between the common head and the common tail
            while (head < n && _now[head].Same(_last[head])) head++;
            int a = _count - 1, b = _lastCount - 1;
            while (a >= head && b >= head && _now[a].Same(_last[b])) { a--; b--; }
            for (int i = head; i <= a; i++) Mark(_now[i].Visible);
            for (int i = head; i <= b; i++) Mark(_last[i].Visible);
        }
        int rows = (_screen.Height + Tile - 1) / Tile;
        for (int y = 0; y < rows; y++)
            while (_tiles[y] != 0)
            {
                int x = BitOperations.TrailingZeroCount(_tiles[y]), w = BitOperations.TrailingZeroCount(~(_tiles[y] >> x));
                ulong run = (w == 64 ? ulong.MaxValue : (1UL << w) - 1) << x; int h = 1;
                while (y + h < rows && (_tiles[y + h] & run) == run) h++;
                for (int k = 0; k < h; k++) _tiles[y + k] &= ~run;
                _damage.Add(SKRectI.Intersect(_screen, new(x * Tile, y * Tile, (x + w) * Tile, (y + h) * Tile)));
            }
        // Each rectangle walks the list again, so many or large ones are worth less than one redraw.
        long area = 0; foreach (var r in _damage) area += (long)r.Width * r.Height;
        DamageArea = area / (float)(_screen.Width * _screen.Height); DamageCount = _damage.Count;
        if (DamageArea + _damage.Count * .01f > FullAbove) { _damage.Clear(); _damage.Add(_screen); }
    }
    void Mark(SKRectI r)
    {
        if (r.IsEmpty) return;
        int x0 = r.Left / Tile, x1 = (r.Right - 1) / Tile;
        ulong run = (x1 - x0 == 63 ? ulong.MaxValue : (1UL << (x1 - x0 + 1)) - 1) << x0;
        for (int y = r.Top / Tile; y <= (r.Bottom - 1) / Tile; y++) _tiles[y] |= run;
    }

    readonly SKPaint _paint = new() { IsAntialias = true };

    public void DrawItems(SKCanvas c, SKPaint paint, SKRectI area, int from, int to)
    {
        var clip = area; bool clipped = false;
        for (int i = from; i < to; i++)
        {
            ref var item = ref _now[i];
            if (item.Bounds.Left >= area.Right || item.Bounds.Right <= area.Left || item.Bounds.Top >= area.Bottom || item.Bounds.Bottom <= area.Top) continue;
            // A clip is set only for items that reach past it.
            bool inside = item.Clip.Left <= item.Bounds.Left && item.Clip.Top <= item.Bounds.Top && item.Clip.Right >= item.Bounds.Right && item.Clip.Bottom >= item.Bounds.Bottom;
            if (inside ? clipped && clip != item.Clip : !clipped || clip != item.Clip)
            {
                if (clipped) { c.Restore(); clipped = false; }
                if (!inside) { c.Save(); c.ClipRect(item.Clip); clip = item.Clip; clipped = true; }
            }
            item.Graphic.Draw(c, paint, item);
        }
        if (clipped) c.Restore();
    }

    /// <summary>Draws the collected frame. The target keeps its pixels between frames in Damage mode.</summary>
    public void Draw(SKSurface target, GRContext gr, SKColor back, bool everything = false)
    {
        var c = target.Canvas;
        switch (Mode)
        {
            case DrawMode.All:
                c.Clear(back); DrawItems(c, _paint, _screen, 0, _count); break;
            case DrawMode.Pictures:
                c.Clear(back);
                for (int i = 0; i < _order.Count; i++)
                {
                    var k = _caches[i];
                    if (k.Changed || k.Picture == null)
                    {
                        k.Picture?.Dispose();
                        using var r = new SKPictureRecorder();
                        DrawItems(r.BeginRecording(_screen), _paint, _screen, k.From, k.To);
                        k.Picture = r.EndRecording();
                    }
                    c.DrawPicture(k.Picture);
                }
                break;
            case DrawMode.Layers:
                c.Clear(back);
                for (int i = 0; i < _order.Count; i++)
                {
                    var k = _caches[i];
                    if (k.Still < 2) { DrawItems(c, _paint, _screen, k.From, k.To); continue; }
                    if (k.Still == 2 || k.Layer == null)
                    {   // the second frame without a change: keep this canvas as pixels
                        var info = new SKImageInfo(_screen.Width, _screen.Height, gr == null ? SKColorType.Bgra8888 : SKColorType.Rgba8888, SKAlphaType.Premul);
                        k.Layer ??= gr == null ? SKSurface.Create(info) : SKSurface.Create(gr, false, info);
                        k.Layer.Canvas.Clear(SKColor.Empty);
                        DrawItems(k.Layer.Canvas, _paint, _screen, k.From, k.To);
                    }
                    k.Layer.Draw(c, 0, 0, null);
                }
                break;
            case DrawMode.Damage:
                if (everything) { _damage.Clear(); _damage.Add(_screen); } else FindDamage();
                if (Threads > 1 && gr == null) DrawStrips(target, back);
                else foreach (var r in _damage) DrawArea(c, _paint, r, back);
                break;
        }
    }

    void DrawArea(SKCanvas c, SKPaint paint, SKRectI r, SKColor back)
    {
        c.Save(); c.ClipRect(r); c.Clear(back); DrawItems(c, paint, r, 0, _count); c.Restore();
    }

    SKPaint[] _paints; Action<int> _strip; nint _pixels; int _rowBytes, _stripHeight; SKImageInfo _info; SKColor _back;
    void DrawStrips(SKSurface target, SKColor back)
    {
        long area = 0; foreach (var r in _damage) area += (long)r.Width * r.Height;
        if (area == 0) return;
        using var pm = target.PeekPixels();
        _pixels = pm.GetPixels(); _rowBytes = pm.RowBytes; _info = pm.Info; _back = back;
        int n = area < 40_000 ? 1 : Threads; _stripHeight = (_screen.Height + n - 1) / n;
        _paints ??= Enumerable.Range(0, Threads).Select(_ => new SKPaint { IsAntialias = true }).ToArray();
        _strip ??= DrawStrip;
        if (n == 1) DrawStrip(0); else Parallel.For(0, n, _strip);
    }
    void DrawStrip(int k)
    {
        int top = k * _stripHeight, h = Math.Min(_stripHeight, _screen.Height - top);
        if (h <= 0) return;
        using var s = SKSurface.Create(_info.WithSize(_info.Width, h), _pixels + top * _rowBytes, _rowBytes);
        s.Canvas.Translate(0, -top);
        var strip = new SKRectI(0, top, _info.Width, top + h);
        foreach (var r in _damage) { var part = SKRectI.Intersect(r, strip); if (!part.IsEmpty) DrawArea(s.Canvas, _paints[k], part, _back); }
    }

    /// <summary>The topmost graphic under a pixel, from what the player sees.</summary>
    public Graphic Hit(Vector2 pixel)
    {
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var it = ref _now[i];
            int x = (int)pixel.X, y = (int)pixel.Y;
            if (!it.Input || !it.Bounds.Contains(x, y) || !it.Clip.Contains(x, y)) continue;
            if (it.ToPixels.M12 != 0 && !(Matrix3x2.Invert(it.ToPixels, out var inv) && it.Graphic.Rect.Local.Contains(Vector2.Transform(pixel, inv)))) continue;
            return it.Graphic;
        }
        return null;
    }
}
