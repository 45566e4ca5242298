using System.Globalization;
using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// What the note of a picture tells, in units: "size 160 96; border 34 46 34 46; margin 0 0 0 8; pivot 0.5 0; frames 8", where sides are
/// left, top, right and bottom. Only the size must be there.
/// </summary>
sealed record Measures(Vector2 Size, Sides Border, Sides Margin, Vector2 Pivot, int Frames)
{
    public static Measures Parse(string note)
    {
        var values = note.Split("; ").Select(m => m.Split(' '))
            .ToDictionary(w => w[0], w => Array.ConvertAll(w[1..], n => float.Parse(n, CultureInfo.InvariantCulture)));
        float[] Get(string name, params float[] otherwise) => values.GetValueOrDefault(name, otherwise);
        return new(new(values["size"]), Sides.Of(Get("border")), Sides.Of(Get("margin")), new(Get("pivot", .5f, .5f)), (int)Get("frames", 1)[0]);
    }

    public Sprite Sprite(string name, DecodedPicture image) => new(name, Size, image) { Border = Border, Margin = Margin, Pivot = Pivot };
}
