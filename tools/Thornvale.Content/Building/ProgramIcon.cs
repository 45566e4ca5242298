namespace Thornvale.Content.Building;

/// <summary>The sign of the game for its program under Windows, in all sizes in which it stands there.</summary>
public static class ProgramIcon
{
    const string Sign = "sprite/app_icon.webp";
    static readonly int[] Sizes = [16, 20, 24, 32, 40, 48, 64, 256];

    public static void Write(string file, IEnumerable<Asset> assets, AssetCache cache)
    {
        using var sign = SKImage.FromEncodedData(cache.Get(assets.Single(a => a.Path == Sign)).Content);
        var pictures = Array.ConvertAll(Sizes, size => Encode(sign, size));
        using var icon = new BinaryWriter(File.Create(file));
        foreach (int word in (int[])[0, 1, Sizes.Length]) icon.Write((ushort)word);
        int place = 6 + 16 * Sizes.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            icon.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]); // 0 stands for 256
            icon.Write(picture.Length);
            icon.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures) icon.Write(picture);
    }

    /// <summary>Large ones are PNG files, small ones pixels from the lowest row up, and an empty mask.</summary>
    static byte[] Encode(SKImage sign, int size)
    {
        using var pixels = new SKBitmap(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        sign.ScalePixels(pixels.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (size == 256) return pixels.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        var picture = new MemoryStream();
        using var writer = new BinaryWriter(picture);
        foreach (int number in (int[])[40, size, size * 2, 1 | 32 << 16, 0, 0, 0, 0, 0, 0]) writer.Write(number);
        for (int y = size - 1; y >= 0; y--) writer.Write(pixels.GetPixelSpan().Slice(y * pixels.RowBytes, size * 4));
        writer.Write(new byte[(size + 31) / 32 * 4 * size]);
        return picture.ToArray();
    }
}
