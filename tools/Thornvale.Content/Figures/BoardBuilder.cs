using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Cuts boards to a skeleton and paints them in the tones of one creature.</summary>
sealed class BoardBuilder(Skeleton skeleton, Palettes palettes, string eyes)
{
    public FigureTone Tone(string role) => palettes[role];

    /// <summary>A board as its recipe says, or two where it is mirrored.</summary>
    /// <param name="bone">The pin of what it belongs to, with that part's usual paint.</param>
    /// <param name="place">Where that part has its origin, and how large it is.</param>
    public IEnumerable<FigureBoard> Build(BoardRecipe b, string bone, string paint, SKMatrix place)
    {
        foreach (int side in b.Mirror ? new[] { -1, 1 } : [-1])
        {
            var sided = SKMatrix.CreateScale(-side, 1).PostConcat(place);
            var on = skeleton.Side(b.On ?? bone, side);
            var board = b.Icon is { } icon
                ? FromIcon(on, icon, SKMatrix.CreateRotationDegrees(icon.Turn).PostConcat(SKMatrix.CreateTranslation(icon.X, icon.Y)).PostConcat(sided))
                : Cut(on, b.Paint ?? paint, Shape(b.Path, b.Oval), sided, b.Grooves);
            yield return board with
            {
                Inlaid = b.Inlaid,
                Paint = [.. b.Patches.SelectMany(p => Patches(p, sided))],
                Eyes = [.. b.Eyes.SelectMany(e => Eyes(e, place))],
                Pin = b.Pin is [var x, var y] && sided.MapPoint(x, y) is var pin ? [pin.X, pin.Y] : null,
            };
        }
    }

    /// <summary>A plain board. The shape is moved to its place at rest.</summary>
    public FigureBoard Cut(string bone, string paint, SKPath shape, SKMatrix place, string? grooves = null) => new()
    {
        Bone = skeleton[bone], Tone = Tone(paint), Cut = shape.Map(place).ToSvgPathData(),
        Grooves = grooves == null ? null : Shapes.Svg(grooves).Map(place).ToSvgPathData(),
    };

    /// <summary>An icon as a board: its closed outline is sawn, the icon itself is raised.</summary>
    public FigureBoard FromIcon(string bone, Gear gear, SKMatrix place)
    {
        var fit = Shapes.Fit(Icons.Shape(gear.Icon).TightBounds, 0, 0, gear.Size);
        if (gear.Flip) fit = fit.PostConcat(SKMatrix.CreateScale(-1, 1));
        fit = fit.PostConcat(place);
        var middle = place.MapPoint(0, 0);
        return new()
        {
            Bone = skeleton[bone], Tone = Tone(gear.Tone),
            Cut = Icons.Board(gear.Icon).Map(fit).ToSvgPathData(), Relief = Icons.Shape(gear.Icon).Map(fit).ToSvgPathData(),
            Sparks = gear.Light == null ? [] : [new(middle.X, middle.Y, gear.Size * .75f, Tone(gear.Light).Mid)],
        };
    }

    static SKPath Shape(string? path, float[]? oval) => oval is [var x, var y, var rx, var ry] ? Shapes.Oval(x, y, rx, ry)
        : Shapes.Svg(path ?? throw new ContentException("a board or a patch of one has neither path nor oval"));

    IEnumerable<FigurePaint> Patches(Patch p, SKMatrix place)
    {
        using var area = Shape(p.Path, p.Oval);
        foreach (var at in p.Mirror ? new[] { place, place.PreConcat(SKMatrix.CreateScale(-1, 1)) } : [place])
            yield return new(area.Map(at).ToSvgPathData(), Tone(p.Paint));
    }

    IEnumerable<FigureEye> Eyes(Eye e, SKMatrix place)
    {
        var at = place.MapPoint(e.X, e.Y);
        var one =
            new FigureEye(at.X, at.Y, e.Radius * place.ScaleX, (uint)SKColor.Parse(e.Colour == "eyes" ? eyes : e.Colour), e.Lid, e.Slant, e.Slit, e.Ember);
        yield return one;
        if (e.Twin) yield return one with { X = 2 * place.TransX - one.X, Slant = -e.Slant };
    }
}
