#nullable disable
using System.Numerics;
using SkiaSharp;
namespace Thornvale.Stage;

public enum ImageType { Simple, Sliced, FilledX, FilledY }

public sealed class Image : Graphic
{
    static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);
    Sprite _sprite; ImageType _type; float _fill = 1;
    SKImage _pixels; int _w, _h, _x, _y; bool _changing; uint _tint;

    public Sprite Sprite { get => _sprite; set { if (_sprite != value) { _sprite = value; _pixels = null; Changed(); } } }
    public ImageType Type { get => _type; set { if (_type != value) { _type = value; _pixels = null; Changed(); } } }
    public float Fill { get => _fill; set { if (_fill != value) { _fill = value; Changed(); } } }

    protected internal override SKRectI Prepare(in Matrix3x2 m, SKColor tint)
    {
        if (_sprite == null) return default;
        var box = _sprite.Cover(Rect.Local);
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
            _pixels = _sprite.Bake(w, h, m.M11, tint, _type == ImageType.Sliced, make: !running);
            if (_pixels != before) Changed(); // the frame after a tween looks sharper although nothing moved
        }
        else _changing = false;
        return new SKRectI(_x, _y, _x + w, _y + h);
    }

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (_sprite == null) return;
        var p = item.Alpha < 1 || item.Tint.Alpha < 255 ? paint : null;
        if (p != null) p.Color = SKColors.White.WithAlpha((byte)(item.Alpha * item.Tint.Alpha + .5f));
        if (_pixels == null)
        {
            if (_w > 0) { c.DrawImage(_sprite.Image, new SKRect(_x, _y, _x + _w, _y + _h), Linear, p); return; }
            var m = item.ToPixels; var b = _sprite.Cover(Rect.Local);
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
