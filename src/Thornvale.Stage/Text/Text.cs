#nullable disable
using System.Numerics;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
namespace Thornvale.Stage;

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

    protected internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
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

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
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
