using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Pictures. Their notes hold their <see cref="Measures"/>.</summary>
public sealed class SpriteReader : IAssetReader
{
    public string Kind => "sprite";
    public Type Type => typeof(Sprite);

    public object Read(Bundle bundle, string name) => Measures.Parse(bundle.Note(Kind, name)).Sprite(name, new(() => Decode(bundle.Read(Kind, name))));

    public object StandIn(string name) => Sprite.StandIn(name);

    internal static SKImage Decode(byte[] bytes)
    {
        using var encoded = SKImage.FromEncodedData(bytes);
        return encoded.ToRasterImage(ensurePixelData: true);
    }
}
