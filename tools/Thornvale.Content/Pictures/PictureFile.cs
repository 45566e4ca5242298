using System.Globalization;
using System.Runtime.InteropServices;
using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>Turns drawn pixels into a file with its measures, without the empty space around them.</summary>
public static class PictureFile
{
    /// <param name="box">The picture's rectangle in the bitmap; what lies around it becomes the margin.</param>
    /// <param name="border">One number or four, counted from the rectangle.</param>
    public static Made Write(SKBitmap bitmap, SKRectI box, float[] border, float[]? pivot, bool soft = false)
    {
        var all = Used(bitmap, box);
        float[] margin = [box.Left - all.Left, box.Top - all.Top, all.Right - box.Right, all.Bottom - box.Bottom];
        using var part = new SKBitmap();
        bitmap.ExtractSubset(part, all);
        var note = $"size {box.Width} {box.Height}";
        if (border.Length > 0) note += Measure("border", margin.Select((m, side) => m + border[border.Length == 1 ? 0 : side]));
        if (margin.Any(m => m > 0)) note += Measure("margin", margin);
        if (pivot != null) note += Measure("pivot", pivot);
        return new(Encode(part, soft), note);
    }

    static string Measure(string name, IEnumerable<float> numbers) =>
        $"; {name} {string.Join(' ', numbers.Select(n => n.ToString(CultureInfo.InvariantCulture)))}";

    public static byte[] Encode(SKBitmap bitmap, bool soft)
    {
        using var pixels = bitmap.PeekPixels()!;
        using var data = pixels.Encode(soft
            ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 92)
            : new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 30))!;
        return data.ToArray();
    }

    /// <summary>The smallest box with all drawn pixels that also holds the given one.</summary>
    static SKRectI Used(SKBitmap bitmap, SKRectI box)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int stride = bitmap.RowBytes / 4;
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * stride, bitmap.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            box = SKRectI.Union(box, new(first, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1));
        }
        return box;
    }
}
