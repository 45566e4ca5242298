using SkiaSharp;
using Thornvale.Content.Drawing;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Heads: an icon with painted zones and what shines through its holes, or boards of their own.</summary>
sealed class HeadBuilder(FigureBuilder figure, Skeleton skeleton, HeadRecipe head, CreatureRecipe creature, float[] neck)
{
    public IEnumerable<FigureBoard> Build(string name, bool behind) =>
        head.Boards.Length > 0 ? head.Boards.Where(b => b.Behind == behind).SelectMany(Own) : behind ? [] : [FromIcon(head.Icon ?? name)];

    FigureBoard FromIcon(string icon)
    {
        float size = head.Size * creature.HeadScale;
        var place = SKMatrix.CreateTranslation(neck[0] + head.X, neck[1] - size * .43f + head.Y);
        var board = figure.FromIcon("head", new(icon, head.Paint, size, Flip: head.Flip), place);
        using var relief = SKPath.ParseSvgPathData(board.Relief!);
        var box = relief.TightBounds;
        float X(float f) => box.Left + box.Width * f;
        float Y(float f) => box.Top + box.Height * f;
        SKPath Oval(float[] a) => Shapes.Oval(X(a[0]), Y(a[1]), box.Width * a[2], box.Height * a[3]);
        SKPath Area(Zone z) => z.Shape switch
        {
            "all" => Shapes.Round(new(X(-.1f), Y(-.1f), X(1.1f), Y(1.1f)), 0),
            "top" => Shapes.Round(new(X(-.1f), Y(-.1f), X(1.1f), Y(z.At![0])), 0),
            "low" => Shapes.Round(new(X(-.1f), Y(z.At![0]), X(1.1f), Y(1.1f)), 0),
            "side" => Shapes.Round(new(X(z.At![0]), Y(-.1f), X(1.1f), Y(1.1f)), 0),
            "oval" => Oval(z.At!),
            _ => throw new ContentException($"no zone has the shape '{z.Shape}'"),
        };
        var cut = Shapes.Svg(board.Cut);
        foreach (var oval in head.Back) cut = cut.Union(Oval(oval));
        return board with
        {
            Cut = cut.ToSvgPathData(),
            Paint = [.. head.Zones.Select(z => new FigurePaint(Area(z).ToSvgPathData(), figure.Tone(z.Paint)))],
            Sparks = [.. head.Glows.Select(g => new FigureSpark(X(g.X), Y(g.Y), box.Width * g.Radius, Colour(g.Colour)))],
            Eyes = [.. head.Eyes.SelectMany(e => Eyes(e, X(.5f), x => X(x), y => Y(y), box.Width))],
        };
    }

    IEnumerable<FigureBoard> Own(HeadBoard b)
    {
        float size = head.Size / 126 * creature.HeadScale;
        var place = SKMatrix.CreateScale(size, size).PostConcat(SKMatrix.CreateTranslation(neck[0] + head.X, neck[1] + head.Y));
        foreach (int side in b.Mirror ? new[] { -1, 1 } : [-1])
        {
            var sided = SKMatrix.CreateScale(-side, 1).PostConcat(place);
            var bone = skeleton.Side(b.Bone ?? "head", side);
            var board = b.Icon is { } icon
                ? figure.FromIcon(bone, icon, SKMatrix.CreateRotationDegrees(icon.Turn).PostConcat(SKMatrix.CreateTranslation(icon.X, icon.Y)).PostConcat(sided))
                : figure.Cut(bone, b.Paint, b.Oval is [var x, var y, var rx, var ry] ? Shapes.Oval(x, y, rx, ry) : Shapes.Svg(b.Path ?? throw new ContentException("a head board has neither path nor oval nor icon")), sided, b.Grooves);
            yield return board with
            {
                Inlaid = b.Inlaid, Paint = figure.Patches(b.Patches, sided),
                Eyes = [.. b.Eyes.SelectMany(e => Eyes(e, place.MapPoint(0, 0).X, v => place.MapPoint(v, 0).X, v => place.MapPoint(0, v).Y, size))],
            };
        }
    }

    IEnumerable<FigureEye> Eyes(Eye e, float middle, Func<float, float> x, Func<float, float> y, float unit)
    {
        var one = new FigureEye(x(e.X), y(e.Y), e.Radius * unit, Colour(e.Colour), e.Lid, e.Slant, e.Slit, e.Ember);
        yield return one;
        if (e.Twin) yield return one with { X = 2 * middle - one.X, Slant = -e.Slant };
    }

    uint Colour(string name) => name == "eyes" ? (uint)SKColor.Parse(creature.Eyes ?? "#ffd84a") : (uint)SKColor.Parse(name);
}
