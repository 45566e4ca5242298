using System.Globalization;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Pictures. Their notes hold their measures in units: "size 160 96; border 34 46 34 46; margin 0 0 0 8; pivot 0.5 0", where sides are
/// left, top, right and bottom, and only the size must be there.
/// </summary>
public sealed class SpriteReader : IAssetReader
{
    public string Kind => "sprite";
    public Type Type => typeof(Sprite);

    public object Read(Bundle bundle, string name)
    {
        float[] size = [], border = [], margin = [], pivot = [.5f, .5f];
        foreach (var measure in bundle.Note(Kind, name).Split("; "))
        {
            var words = measure.Split(' ');
            var numbers = Array.ConvertAll(words[1..], w => float.Parse(w, CultureInfo.InvariantCulture));
            switch (words[0])
            {
                case "size": size = numbers; break;
                case "border": border = numbers; break;
                case "margin": margin = numbers; break;
                case "pivot": pivot = numbers; break;
            }
        }
        return new Sprite(name, new(size[0], size[1]), new(() => Decode(bundle.Read(Kind, name)))) { Border = Sides.Of(border), Margin = Sides.Of(margin), Pivot = new(pivot[0], pivot[1]) };
    }

    public object StandIn(string name) => Sprite.StandIn(name);

    static SKImage Decode(byte[] bytes)
    {
        using var encoded = SKImage.FromEncodedData(bytes);
        return encoded.ToRasterImage(ensurePixelData: true);
    }
}
