using SkiaSharp;

namespace Thornvale.Stage;

public enum FillKind { None, Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>The part of a picture that a fill shows, for one size.</summary>
sealed class FillShape
{
    readonly float _width, _height;
    readonly SKRect _rect;
    readonly SKPath? _path;

    /// <summary>The last one, if it still fits.</summary>
    public static FillShape For(FillShape? last, Image image, float width, float height) =>
        last != null && last._width == width && last._height == height ? last : new(image, width, height);

    FillShape(Image image, float w, float h)
    {
        (_width, _height) = (w, h);
        float amount = Math.Clamp(image.FillAmount, 0, 1);
        var origin = (image.FillOrigin ?? image.Fill switch
        {
            FillKind.Horizontal => Align.Left,
            FillKind.Radial90 => Align.BottomLeft,
            FillKind.Radial360 => Align.Top,
            _ => Align.Bottom,
        }).Anchor();
        float x = origin.X * w, y = (1 - origin.Y) * h;
        switch (image.Fill)
        {
            case FillKind.Horizontal: _rect = origin.X > .5f ? new(w - MathF.Round(w * amount), 0, w, h) : new(0, 0, MathF.Round(w * amount), h); return;
            case FillKind.Vertical: _rect = origin.Y > .5f ? new(0, 0, w, MathF.Round(h * amount)) : new(0, h - MathF.Round(h * amount), w, h); return;
        }
        // A pie around the centre, the middle of a side or a corner; it reaches far enough to cover the picture.
        var (center, sweep) = image.Fill switch
        {
            FillKind.Radial360 => (new SKPoint(w / 2, h / 2), 360f),
            FillKind.Radial180 => (new SKPoint(x, y), 180f),
            _ => (new SKPoint(x, y), 90f),
        };
        float towards = MathF.Atan2(h / 2 - y, w / 2 - x) * 180 / MathF.PI; // from the origin into the picture
        float first = image.Fill switch
        {
            FillKind.Radial360 => MathF.Atan2(y - h / 2, x - w / 2) * 180 / MathF.PI,
            FillKind.Radial180 => towards - 90,
            _ => MathF.Floor(towards / 90) * 90,
        };
        if (!image.FillClockwise && image.Fill != FillKind.Radial360) first += sweep;
        float radius = w + h;
        using var path = new SKPathBuilder();
        path.MoveTo(center);
        var circle = new SKRect(center.X - radius, center.Y - radius, center.X + radius, center.Y + radius);
        path.ArcTo(circle, first, Math.Min(359.9f, sweep * amount) * (image.FillClockwise ? 1 : -1), false);
        path.Close();
        _path = path.Detach();
    }

    public void Apply(SKCanvas c, SKRect place)
    {
        if (_path == null)
        {
            var rect = _rect;
            rect.Offset(place.Left, place.Top);
            c.ClipRect(rect);
            return;
        }
        c.Translate(place.Left, place.Top);
        c.ClipPath(_path, SKClipOperation.Intersect, true);
        c.Translate(-place.Left, -place.Top);
    }
}
