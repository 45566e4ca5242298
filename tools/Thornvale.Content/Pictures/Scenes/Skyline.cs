namespace Thornvale.Content.Pictures;

/// <summary>The upper edges that boards of land are cut with.</summary>
static class Skyline
{
    public static SKPath Cut(string shape, float width, float y, float high, float bottom, Random random)
    {
        using var b = new SKPathBuilder();
        b.MoveTo(-60, bottom + 60);
        b.LineTo(-60, y);
        float x = -60, last = y;
        while (x < width + 60)
        {
            float Step(float from, float to) => x + from + random.NextSingle() * (to - from);
            float Level(float up = -1, float down = 1) => y + high * (up + random.NextSingle() * (down - up));
            float next, level;
            switch (shape)
            {
                case "hills":
                    (next, level) = (Step(150, 270), Level());
                    b.CubicTo(x + (next - x) * .45f, last, x + (next - x) * .55f, level, next, level);
                    break;
                case "dunes": // a long slope to the crest, a short one behind it
                    (next, level) = (Step(260, 420), Level(.2f, 1));
                    float crest = x + (next - x) * .68f, top = Level(-1, -.5f);
                    b.CubicTo(x + (crest - x) * .5f, last, x + (crest - x) * .8f, top + 4, crest, top);
                    b.CubicTo(crest + 14, top + (level - top) * .7f, crest + (next - crest) * .5f, level, next, level);
                    break;
                case "peaks":
                    (next, level) = (Step(120, 220), Level(.2f, 1));
                    float summit = x + (next - x) * (.4f + random.NextSingle() * .2f), peak = Level(-1, -.3f);
                    b.LineTo(x + (summit - x) * .55f, last + (peak - last) * .45f);
                    b.LineTo(x + (summit - x) * .68f, last + (peak - last) * .78f);
                    b.LineTo(summit, peak);
                    b.LineTo(summit + (next - summit) * .4f, peak + (level - peak) * .5f);
                    b.LineTo(summit + (next - summit) * .55f, peak + (level - peak) * .58f);
                    b.LineTo(next, level);
                    break;
                case "cliffs":
                    (next, level) = (Step(90, 230), Level());
                    b.LineTo(x + 10, level);
                    b.LineTo(next - 8, level + 5);
                    break;
                case "waves":
                    (next, level) = (x + 84, y);
                    b.CubicTo(x + 22, y + high * .7f, x + 52, y + high * .8f, x + 62, y - high * .2f);
                    b.CubicTo(x + 66, y - high * .5f, x + 78, y - high * .4f, next, level);
                    break;
                case "walls": // battlements
                    (next, level) = (x + 64, y);
                    b.LineTo(x + 4, y - high);
                    b.LineTo(x + 36, y - high);
                    b.LineTo(x + 40, y);
                    b.LineTo(next, y);
                    break;
                case "thorns":
                    (next, level) = (Step(46, 110), Level(.4f, 1));
                    float tip = x + (next - x) * (.2f + random.NextSingle() * .6f), point = Level(-1, 0);
                    b.QuadTo(x + (tip - x) * .8f, last - 6, tip, point);
                    b.QuadTo(tip + (next - tip) * .2f, level - 6, next, level);
                    break;
                case "flat":
                    (next, level) = (width + 60, y);
                    b.LineTo(next, y);
                    break;
                default: throw new ContentException($"no land is cut as '{shape}'; there are hills, dunes, peaks, cliffs, waves, walls, thorns, flat");
            }
            (x, last) = (next, level);
        }
        b.LineTo(x, bottom + 60);
        b.Close();
        return b.Detach();
    }
}
