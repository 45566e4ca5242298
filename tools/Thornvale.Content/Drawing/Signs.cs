/*
 * Builds closed paths for small interface glyphs, each placed around a middle point and scaled
 * from one size. Find picks the glyph by its exact name and answers null for a name it does not
 * know. At then turns to the icon set, which throws a ContentException if it has no such icon
 * either. Either way the path is made anew for the call, so its caller owns it.
 */
namespace Thornvale.Content.Drawing;

/// <summary>The few signs that the interface needs beside the icon set. Each fills a square of the size.</summary>
public static class Signs
{
    /// <summary>
    /// The upright chevrons are built around the origin and turned before they are moved, because
    /// the turn goes about the origin. With y pointing down, 90 degrees takes the left tip (-1, 0)
    /// to (0, -1), which is up.
    /// </summary>
    public static SKPath? Find(string name, float x, float y, float size) => name switch
    {
        "cross" => Cross(x, y, size),
        "plus" => Plus(x, y, size),
        "minus" =>
            Poly(size * .06f, x - size / 2, y - size * .16f, x + size / 2, y - size * .16f, x + size / 2, y + size * .16f, x - size / 2, y + size * .16f),
        "left" => Chevron(x, y, size, -1),
        "right" => Chevron(x, y, size, 1),
        "up" => Chevron(0, 0, size, -1).Map(SKMatrix.CreateRotationDegrees(90).PostConcat(SKMatrix.CreateTranslation(x, y))),
        "down" => Chevron(0, 0, size, 1).Map(SKMatrix.CreateRotationDegrees(90).PostConcat(SKMatrix.CreateTranslation(x, y))),
        "triangle-up" => Ngon(x, y + size * .12f, size * .6f, 3, -90, size * .1f),
        "triangle-down" => Ngon(x, y - size * .12f, size * .6f, 3, 90, size * .1f),
        "disc" => Oval(x, y, size / 2, size / 2),
        "diamond" => Ngon(x, y, size / 2, 4, 0, size * .08f),
        "star" => Star(x, y, size),
        "spark" => Spark(x, y, size),
        _ => null,
    };

    /// <summary>A sign, or the icon of that name.</summary>
    public static SKPath At(string name, float x, float y, float size) => Find(name, x, y, size) ?? Icons.At(name, x, y, size);

    static SKPath Cross(float x, float y, float d)
    {
        float a = d / 2, b = d * .17f;
        return Poly(d * .05f, x - a, y - a + b, x - a + b, y - a, x, y - b, x + a - b, y - a, x + a, y - a + b, x + b, y, x + a, y + a - b, x + a - b, y + a, x,
            y + b, x - a + b, y + a, x - a, y + a - b, x - b, y);
    }

    static SKPath Plus(float x, float y, float d)
    {
        float a = d / 2, b = d * .15f;
        return Poly(d * .05f, x - b, y - a, x + b, y - a, x + b, y - b, x + a, y - b, x + a, y + b, x + b, y + b, x + b, y + a, x - b, y + a, x - b, y + b,
            x - a, y + b, x - a, y - b, x - b, y - b);
    }

    static SKPath Chevron(float x, float y, float d, int way)
    {
        // `way` is 1 or -1 and multiplies both width and thickness, so the sign mirrors the shape
        // and leaves its height alone. For d = 100 and way = 1 the outer tip lies at x + 46.2 and
        // the inner notch at x + 12.2.
        float w = d * .36f * way, h = d * .55f, t = d * .34f * way;
        return Poly(d * .06f, x - w, y - h, x - w + t, y - h, x + w + t * .3f, y, x - w + t, y + h, x - w, y + h, x + w - t * .7f, y);
    }

    static SKPath Star(float x, float y, float d)
    {
        var xy = new float[20];
        // Even corners are the points and odd ones the notches, 36 degrees apart from the top. The
        // centre sits .03 d lower because the upper point reaches further than the lower two: for
        // d = 100 they end at -51 and about +46.7.
        for (int i = 0; i < 10; i++) (xy[i * 2], xy[i * 2 + 1]) = Polar(x, y + d * .03f, -90 + 36 * i, i % 2 == 0 ? d * .54f : d * .29f);
        return Poly(d * .07f, xy);
    }

    /// <summary>A thin star of four long rays.</summary>
    static SKPath Spark(float x, float y, float d)
    {
        float r = d / 2, q = d * .05f;
        return Svg($"M{x},{y - r} Q{x + q},{y - q} {x + r},{y} Q{x + q},{y + q} {x},{y + r} Q{x - q},{y + q} {x - r},{y} Q{x - q},{y - q} {x},{y - r} Z");
    }
}
