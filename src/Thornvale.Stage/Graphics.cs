#nullable disable
using System.Numerics;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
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

/// <summary>Source pixels, with the scaled and tinted copies that have been asked for.</summary>
public sealed class Sprite
{
    static readonly SKSamplingOptions Best = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    readonly Dictionary<(int, int, uint, bool), SKImage> _baked = new();
    public Sprite(string name, SKImage image, SKRectI border = default) { Name = name; Image = image; Border = border; }
    public string Name { get; }
    public SKImage Image { get; }
    /// <summary>Left, top, right, bottom widths that a sliced image keeps.</summary>
    public SKRectI Border { get; }
    public static int BakedCount, BakedBytes;

    public SKImage Bake(int w, int h, SKColor tint, bool sliced, bool make)
    {
        var key = (w, h, (uint)tint | 0xff000000, sliced);
        if (_baked.TryGetValue(key, out var image) || !make) return image;
        using var surface = SKSurface.Create(new SKImageInfo(w, h, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var paint = new SKPaint();
        if ((uint)(tint.WithAlpha(255)) != 0xffffffff) paint.ColorFilter = SKColorFilter.CreateBlendMode(tint.WithAlpha(255), SKBlendMode.Modulate);
        if (sliced) surface.Canvas.DrawImageNinePatch(Image, new SKRectI(Border.Left, Border.Top, Image.Width - Border.Right, Image.Height - Border.Bottom), new SKRect(0, 0, w, h), SKFilterMode.Linear, paint);
        else surface.Canvas.DrawImage(Image, new SKRect(0, 0, w, h), Best, paint);
        BakedCount++; BakedBytes += w * h * 4;
        return _baked[key] = surface.Snapshot();
    }
}

public enum ImageType { Simple, Sliced, FilledX, FilledY }

public sealed class Image : Graphic
{
    static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);
    Sprite _sprite; ImageType _type; float _fill = 1;
    SKImage _pixels; int _w, _h, _x, _y; bool _changing; uint _tint;

    public Sprite Sprite { get => _sprite; set { if (_sprite != value) { _sprite = value; _pixels = null; Changed(); } } }
    public ImageType Type { get => _type; set { if (_type != value) { _type = value; _pixels = null; Changed(); } } }
    public float Fill { get => _fill; set { if (_fill != value) { _fill = value; Changed(); } } }

    internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
    {
        if (_sprite == null) return default;
        var box = Rect.Local;
        if (!Upright(m)) { _pixels = null; _w = 0; return Outer(m, box); }
        // Size from the size alone and place from the place alone: a moving image keeps its pixels.
        int w = Math.Max(1, (int)MathF.Round(box.W * m.M11)), h = Math.Max(1, (int)MathF.Round(box.H * -m.M22));
        _x = (int)MathF.Round(box.X * m.M11 + m.M31);
        _y = (int)MathF.Round((box.Y + box.H) * m.M22 + m.M32);
        uint rgb = (uint)tint | 0xff000000;
        bool changed = w != _w || h != _h || rgb != _tint;
        if (changed || _pixels == null)
        {   // A size or tint that changes two frames running is a tween: it is drawn scaled and does not fill the cache.
            bool running = changed && _changing;
            _changing = changed;
            _w = w; _h = h; _tint = rgb;
            var before = _pixels;
            _pixels = _sprite.Bake(w, h, tint, _type == ImageType.Sliced, make: !running);
            if (_pixels != before) Changed(); // the frame after a tween looks sharper although nothing moved
        }
        else _changing = false;
        return new SKRectI(_x, _y, _x + w, _y + h);
    }

    internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (_sprite == null) return;
        var p = item.Alpha < 1 || item.Tint.Alpha < 255 ? paint : null;
        if (p != null) p.Color = SKColors.White.WithAlpha((byte)(item.Alpha * item.Tint.Alpha + .5f));
        if (_pixels == null)
        {
            if (_w > 0) { c.DrawImage(_sprite.Image, new SKRect(_x, _y, _x + _w, _y + _h), Linear, p); return; }
            var m = item.ToPixels; var b = Rect.Local;
            c.Save();
            c.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
            c.Scale(1, -1);
            paint.Color = SKColors.White.WithAlpha((byte)(item.Alpha * item.Tint.Alpha + .5f)); // the paint smooths the turned edges
            c.DrawImage(_sprite.Image, new SKRect(b.X, -b.Y - b.H, b.X + b.W, -b.Y), Linear, paint);
            c.Restore();
            return;
        }
        if (_type is ImageType.FilledX or ImageType.FilledY)
        {
            float w = _type == ImageType.FilledX ? MathF.Round(_w * _fill) : _w, h = _type == ImageType.FilledY ? MathF.Round(_h * _fill) : _h;
            c.DrawImage(_pixels, new SKRect(0, _h - h, w, _h), new SKRect(_x, _y + _h - h, _x + w, _y + _h), SKSamplingOptions.Default, p);
        }
        else c.DrawImage(_pixels, _x, _y, SKSamplingOptions.Default, p);
    }
}

public sealed class TextFont
{
    readonly SKShaper _shaper; readonly SKTypeface _face; readonly Dictionary<float, SKFont> _sizes = new();
    public TextFont(string file) { _face = SKTypeface.FromFile(file) ?? throw new FileNotFoundException(file); _shaper = new(_face); }
    public (SKTextBlob, float) Shape(string text, float size)
    {
        if (!_sizes.TryGetValue(size, out var f)) _sizes[size] = f = new SKFont(_face, size) { Subpixel = false, Edging = SKFontEdging.Antialias };
        var r = _shaper.Shape(text, f);
        Span<ushort> glyphs = r.Codepoints.Length <= 256 ? stackalloc ushort[r.Codepoints.Length] : new ushort[r.Codepoints.Length];
        for (int i = 0; i < glyphs.Length; i++) glyphs[i] = (ushort)r.Codepoints[i];
        using var b = new SKTextBlobBuilder();
        b.AddPositionedRun(glyphs, f, r.Points);
        return (b.Build(), r.Width);
    }
}

public enum TextAlign { Left, Center, Right }

public sealed class Text : Graphic
{
    public static TextFont DefaultFont;
    string _value = ""; float _fontSize = 32; TextFont _font; TextAlign _align;
    SKTextBlob _blob; float _width, _shapedAt, _lastPx, _x, _y; bool _upright;

    public string Value { get => _value; set { if (_value != value) { _value = value; _blob = null; Changed(); } } }
    public float FontSize { get => _fontSize; set { if (_fontSize != value) { _fontSize = value; _blob = null; Changed(); } } }
    public TextFont Font { get => _font ?? DefaultFont; set { if (_font != value) { _font = value; _blob = null; Changed(); } } }
    public TextAlign Align { get => _align; set { if (_align != value) { _align = value; Changed(); } } }

    internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
    {
        if (_value.Length == 0) return default;
        _upright = Upright(m);
        float px = _upright ? _fontSize * m.M11 : _fontSize;
        if (_blob != null && px != _shapedAt && _upright)
        {   // scaled by a tween: draw the shaped text through the matrix, shape again when the size rests
            bool running = px != _lastPx;
            _lastPx = px;
            if (running) { _upright = false; px = _shapedAt; }
        }
        if (_blob == null || px != _shapedAt) { (_blob, _width) = Font.Shape(_value, px); _shapedAt = _lastPx = px; Changed(); }
        var b = Rect.Local;
        float w = _width * _fontSize / _shapedAt;
        float left = _align switch { TextAlign.Left => b.X, TextAlign.Center => b.X + (b.W - w) / 2, _ => b.X + b.W - w };
        float baseline = b.Y + b.H / 2 - _fontSize * .35f;
        if (!_upright) { _x = left; _y = -baseline; return Outer(m, new(left, baseline - _fontSize * .4f, w, _fontSize * 1.5f)); }
        _x = MathF.Round(left * m.M11 + m.M31); _y = MathF.Round(baseline * m.M22 + m.M32);
        return new SKRectI((int)(_x - px * .2f) - 1, (int)(_y - px * 1.1f) - 1, (int)(_x + _width + px * .2f) + 2, (int)(_y + px * .4f) + 2);
    }

    internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (_blob == null) return;
        paint.Color = item.Tint.WithAlpha((byte)(item.Alpha * item.Tint.Alpha + .5f));
        if (_upright) { c.DrawText(_blob, _x, _y, paint); return; }
        var m = item.ToPixels;
        c.Save();
        c.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        c.Translate(_x, -_y);
        c.Scale(_fontSize / _shapedAt, -_fontSize / _shapedAt);
        c.DrawText(_blob, 0, 0, paint);
        c.Restore();
    }
}
