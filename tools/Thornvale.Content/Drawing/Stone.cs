/*
 * Paints a gem in two passes with room for a sign between them: Draw lays down shadow, body,
 * facets and table, and Finish adds gloss, edge light and outline on top. The constructor settles
 * all measures, and both passes work from the same Outline. Facets and table share their corner
 * points, so the ring between outline and table is covered without gaps. Lengths that should grow
 * with the stone are multiplied by _scale, which is 1 at a size of 64.
 */
namespace Thornvale.Content.Drawing;

/// <summary>A cut stone: facets shaded by their direction to the lamp around a flat table.</summary>
public sealed class Stone
{
    readonly Tone _tone;
    readonly int _sides;
    readonly float _turn, _x, _y, _radius, _scale;

    /// <param name="x">Middle of the square that the stone fills.</param>
    public Stone(Tone tone, int sides, float turn, float x, float y, float size)
    {
        (_tone, _sides, _turn, _x, _scale) = (tone, sides, turn, x, size / 64);
        float half = size / 2;
        _y = sides == 5 ? y + half * .05f : y;
        _radius = half * sides switch { 4 => 1.2f, 5 => 1, _ => .93f };
        // The cosine turns the corner radius into the distance from the middle to a side, so the
        // table stays within the sides. A four-sided stone of size 64 has radius 38.4, sides 27.2
        // away and a table of about 21.7.
        Table = _radius * MathF.Cos(MathF.PI / sides) * (sides == 4 ? .8f : .76f);
        // Inset reads the middle, radius, turn and scale, so this must come after they are set.
        Outline = Inset(0);
    }

    public SKPath Outline { get; }

    /// <summary>The outline drawn in by a distance.</summary>
    public SKPath Inset(float distance) => Ngon(_x, _y, _radius - distance, _sides, _turn, 9 * _scale);

    /// <summary>Radius and height of the flat table in the middle.</summary>
    public float Table { get; }
    public float MidY => _y;

    /// <summary>The stone without its sign.</summary>
    public void Draw(SKCanvas c)
    {
        c.Paint(Outline, Fill(_tone.Mid.A(.5f), 5 * _scale));
        c.Moved(0, 3 * _scale, () => c.Paint(Outline, Fill(Palette.Ink.A(.7f), 2.2f * _scale)));
        c.Paint(Outline, Fill(_tone.Mid));
        c.Inside(Outline, () =>
        {
            DrawFacets(c);
            // Half a step of turn points the table's corners at the middles of the outline's
            // sides, where DrawFacets puts its inner points.
            using var table = Ngon(_x, _y, Table, _sides, _turn + 180f / _sides, 4 * _scale);
            c.Paint(table, Glow(_x, _y + Table * .55f, Table * 1.7f, Mix(_tone.Mid, _tone.Light, .28f), _tone.Mid, Mix(_tone.Mid, _tone.Dark, .72f)));
            c.Paint(table, Line(_tone.Light.A(.6f), 1.1f * _scale));
        });
    }

    /// <summary>What lies over the sign: the gloss above, the light on the edge, and the outline.</summary>
    public void Finish(SKCanvas c)
    {
        c.Inside(Outline, () =>
        {
            float half = _scale * 32;
            using var gloss = Oval(_x - half * .08f, _y - half * .82f, half * .86f, half * .46f);
            c.Paint(gloss, Down(new(0, _y - half, 1, _y - half * .05f), SKColors.White.A(.5f), SKColors.White.A(.02f)));
            c.Moved(.6f * _scale, 1.2f * _scale, () => c.Paint(Outline, Line(_tone.Light.A(.8f), 3.4f * _scale, .8f * _scale)));
        });
        c.Paint(Outline, Line(_tone.Dark.Down(.5f), 2.2f * _scale));
    }

    void DrawFacets(SKCanvas c)
    {
        // The pattern always matches; it only turns the tuple into a point. `side` may be a
        // fraction: i + .5 lies midway between two corners.
        SKPoint At(float side, float distance) => Polar(_x, _y, _turn + 360f * side / _sides, distance) is var (x, y) ? new(x, y) : default;
        for (int i = 0; i < _sides; i++)
        {
            // The outer points lie beyond the outline, so the facets run under its rounded corners
            // and the clip in Draw trims them.
            SKPoint corner = At(i, _radius * 1.25f), next = At(i + 1, _radius * 1.25f), before = At(i - .5f, Table), after = At(i + .5f, Table);
            Facet(c, i % 2 == 0 ? .12f : -.08f, corner, next, after);
            Facet(c, i % 3 == 0 ? .2f : -.02f, corner, after, before);
        }
    }

    void Facet(SKCanvas c, float lift, SKPoint a, SKPoint b, SKPoint d)
    {
        using var p = Poly(0, a.X, a.Y, b.X, b.Y, d.X, d.Y);
        float x = (a.X + b.X + d.X) / 3 - _x, y = (a.Y + b.Y + d.Y) / 3 - _y, length = MathF.Sqrt(x * x + y * y) + .01f;
        // The facet's direction is measured against a lamp at the upper left; y is negative above
        // the middle. A facet straight above gets about .9 and one straight below about -.9,
        // before `lift` sets neighbours apart.
        float light = x / length * -.42f + y / length * -.9f + lift;
        c.Paint(p, Fill(Shaded(light)));
        c.Paint(p, Line(Shaded(light + .25f).A(.5f), .7f * _scale));
    }

    SKColor Shaded(float light) => light > 0 ? Mix(_tone.Mid, _tone.Light, light * .95f) : Mix(_tone.Mid, _tone.Dark, -light * .85f);
}
