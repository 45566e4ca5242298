using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Pictures. Their notes hold their <see cref="Measures"/>.</summary>
public sealed class SpriteReader : IAssetReader
{
    public string Kind => "sprite";
    public Type Type => typeof(Sprite);

    public object Read(Bundle bundle, string name) => Measures.Parse(bundle.Note(Kind, name)).Sprite(name, new(() => Decode(bundle.Read(Kind, name))));

    public object StandIn(string name) => Sprite.StandIn(name);

    /// <summary>Straight to where the pixels stay: an image that decodes itself needs as much memory again, and twice the time.</summary>
    internal static SKImage Decode(byte[] bytes)
    {
        using var encoded = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(encoded) ?? throw new FormatException("no picture");
        var alpha = codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var pixels = PixelMemory.For(codec.Info.WithColorType(SKColorType.Bgra8888).WithAlphaType(alpha));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) is not SKCodecResult.Success and var fault) throw new FormatException($"a damaged picture: {fault}");
        pixels.SetImmutable(); // the image takes them over
        return SKImage.FromBitmap(pixels);
    }
}
