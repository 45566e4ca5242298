using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>No window: the same tree, the same renderer, pixels in memory.</summary>
public sealed class HeadlessHost(int width = 540, int height = 960) : IDisposable
{
    readonly SKBitmap _bitmap = new(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
    SKPixmap? _target;

    public ReadOnlySpan<byte> Pixels => _bitmap.GetPixelSpan();
    public SKColor this[int x, int y] => _bitmap.GetPixel(x, y);

    public void Draw(Game game)
    {
        bool first = _target == null;
        game.Draw(_target ??= _bitmap.PeekPixels(), everything: first);
    }

    public void SavePng(string file)
    {
        using var pixels = _bitmap.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1))
            ?? throw new IOException("the picture could not be encoded");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        _target?.Dispose();
        _bitmap.Dispose();
    }
}
