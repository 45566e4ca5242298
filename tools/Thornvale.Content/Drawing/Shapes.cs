namespace Thornvale.Content.Drawing;

/// <summary>Boxes and paths. The y axis points down, as on a canvas.</summary>
public static class Shapes
{
    public static SKRect Box(float x, float y, float w, float h) => SKRect.Create(x, y, w, h);
    public static SKRect In(this SKRect r, float d) => new(r.Left + d, r.Top + d, r.Right - d, r.Bottom - d);
    public static SKRect Move(this SKRect r, float x, float y) => new(r.Left + x, r.Top + y, r.Right + x, r.Bottom + y);

    public static SKPath Round(SKRect r, float radius)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(new SKRoundRect(r, radius), SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Oval(float x, float y, float rx, float ry)
    {
        using var b = new SKPathBuilder();
        b.AddOval(new(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise);
        return b.Detach();
    }

    public static SKPath Svg(string d) => SKPath.ParseSvgPathData(d) ?? throw new ContentException($"not a path: {d}");

    /// <summary>A polygon with rounded corners.</summary>
    public static SKPath Poly(float radius, params float[] xy)
    {
        using var b = new SKPathBuilder();
        int n = xy.Length / 2;
        SKPoint At(int i)
        {
            i = (i + n) % n;
            return new(xy[i * 2], xy[i * 2 + 1]);
        }
        for (int i = 0; i < n; i++)
        {
            var p = At(i);
            SKPoint Towards(SKPoint q)
            {
                float dx = q.X - p.X, dy = q.Y - p.Y, length = MathF.Sqrt(dx * dx + dy * dy) + .001f, k = Math.Min(radius, length * .48f) / length;
                return new(p.X + dx * k, p.Y + dy * k);
            }
            var start = Towards(At(i - 1));
            if (i == 0) b.MoveTo(start); else b.LineTo(start);
            b.QuadTo(p, Towards(At(i + 1)));
        }
        b.Close();
        return b.Detach();
    }

    /// <summary>A regular polygon; `turn` is the angle of its first corner in degrees.</summary>
    public static SKPath Ngon(float x, float y, float radius, int sides, float turn, float round)
    {
        var xy = new float[sides * 2];
        for (int i = 0; i < sides; i++) (xy[i * 2], xy[i * 2 + 1]) = Polar(x, y, turn + 360f * i / sides, radius);
        return Poly(round, xy);
    }

    /// <summary>A ray of light: from the middle outwards between two angles.</summary>
    public static SKPath Ray(float x, float y, float from, float to, float length)
    {
        var (x1, y1) = Polar(x, y, from, length);
        var (x2, y2) = Polar(x, y, to, length);
        return Poly(0, x, y, x1, y1, x2, y2);
    }

    /// <summary>The point at an angle (degrees) and a distance from the middle.</summary>
    public static (float X, float Y) Polar(float x, float y, float degrees, float distance)
    {
        float a = degrees * MathF.PI / 180;
        return (x + MathF.Cos(a) * distance, y + MathF.Sin(a) * distance);
    }

    public static SKPath Map(this SKPath p, SKMatrix m)
    {
        var r = new SKPath();
        p.Transform(m, r);
        return r;
    }

    public static SKPath Union(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union) ?? a;
    public static SKPath Without(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Difference) ?? a;

    /// <summary>Moves and scales bounds so that they are centred on a point and their longer side has the size.</summary>
    public static SKMatrix Fit(SKRect bounds, float x, float y, float size)
    {
        float s = size / Math.Max(bounds.Width, bounds.Height);
        return SKMatrix.CreateScale(s, s).PostConcat(SKMatrix.CreateTranslation(x - bounds.MidX * s, y - bounds.MidY * s));
    }
}
