using System.Text.Json;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Pictures. Their notes hold their measures.</summary>
public sealed class SpriteReader : IAssetReader
{
    /// <summary>The measures of a picture in units. Sides are one number, or left, top, right and bottom.</summary>
    public sealed record Measures(float[] Size, float[]? Border = null, float[]? Margin = null, float[]? Pivot = null);

    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web);

    public string Kind => "sprite";
    public Type Type => typeof(Sprite);

    public object Read(Bundle bundle, string name)
    {
        var measures = JsonSerializer.Deserialize<Measures>(bundle.Note(Kind, name), Json)!;
        return new Sprite(name, new(measures.Size[0], measures.Size[1]), new(() => Decode(bundle.Read(Kind, name))))
        {
            Border = Sides.Of(measures.Border ?? []),
            Margin = Sides.Of(measures.Margin ?? []),
            Pivot = measures.Pivot is { } p ? new(p[0], p[1]) : new(.5f),
        };
    }

    public object StandIn(string name) => Sprite.StandIn(name);

    static SKImage Decode(byte[] bytes)
    {
        using var encoded = SKImage.FromEncodedData(bytes);
        return encoded.ToRasterImage(ensurePixelData: true);
    }
}
