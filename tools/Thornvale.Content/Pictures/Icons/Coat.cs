using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Content.Pictures;

/// <summary>
/// The paint of an icon: one tone, or a second one on a part of it. A recipe writes "steel" or "steel+gold:handle"; the parts are
/// handle (lower left), head (upper right), top, low, left, right, core (middle) and rim (all but the middle). A number after the part
/// makes it larger or smaller: "red+gold:top40" takes 40 percent.
/// </summary>
[JsonConverter(typeof(Reader))]
public sealed record Coat(Tone Tone, Tone? Second = null, string Part = "", float Share = .4f)
{
    public static implicit operator Coat(Tone tone) => new(tone);

    /// <summary>The second tone and where it goes in the box, or nothing.</summary>
    public (SKPath Part, Tone Tone)? In(SKRect r)
    {
        if (Second == null) return null;
        var wide = r.In(-r.Width * .2f);
        float w = r.Width * Share, h = r.Height * Share, size = r.Width * 2 * Share;
        return (Part switch
        {
            "handle" => Poly(0, wide.Left, r.Bottom - size, wide.Left, wide.Bottom, r.Left + size, wide.Bottom),
            "head" => Poly(0, r.Right - size, wide.Top, wide.Right, wide.Top, wide.Right, r.Top + size),
            "top" => Round(new(wide.Left, wide.Top, wide.Right, r.Top + h), 0),
            "low" => Round(new(wide.Left, r.Bottom - h, wide.Right, wide.Bottom), 0),
            "left" => Round(new(wide.Left, wide.Top, r.Left + w, wide.Bottom), 0),
            "right" => Round(new(r.Right - w, wide.Top, wide.Right, wide.Bottom), 0),
            "core" => Oval(r.MidX, r.MidY, w, h),
            "rim" => Round(wide, 0).Without(Oval(r.MidX, r.MidY, w, h)),
            _ => throw new ContentException($"an icon has no part '{Part}'; there are handle, head, top, low, left, right, core, rim"),
        }, Second);
    }

    sealed class Reader : JsonConverter<Coat>
    {
        public override Coat Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var text = reader.GetString()!;
            int plus = text.IndexOf('+');
            if (plus < 0) return new(ToneConverter.Parse(text));
            var rest = text[(plus + 1)..].Split(':');
            if (rest.Length != 2) throw new JsonException($"'{text}' names no part for its second tone");
            var part = rest[1].TrimEnd("0123456789".ToCharArray());
            return new(ToneConverter.Parse(text[..plus]), ToneConverter.Parse(rest[0]), part,
                part.Length < rest[1].Length ? int.Parse(rest[1][part.Length..]) / 100f : .4f);
        }

        public override void Write(Utf8JsonWriter writer, Coat value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
