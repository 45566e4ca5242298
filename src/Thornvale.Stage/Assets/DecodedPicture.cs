using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// The pixels of a picture as it was drawn, decoded when somebody asks. What is shown is copied from the <see cref="PixelCache"/>, so few of them are needed
/// for long: when all together are too many, those that nobody has asked for lately go, and are decoded again when somebody does. Any thread may ask.
/// </summary>
public sealed class DecodedPicture(Func<SKImage> decode)
{
    const long Budget = 48 << 20;

    /// <summary>Nobody still draws a picture that he asked for so long ago.</summary>
    const long Rest = 2000;

    static readonly Lock Gate = new();
    static readonly List<DecodedPicture> Held = [];
    static long _bytes;

    static DecodedPicture() => PixelMemory.ReturnEarly();

    volatile SKImage? _image;
    long _asked;

    /// <summary>Pixels that are there already, and stay.</summary>
    public DecodedPicture(SKImage image) : this(() => image) => (_image, IsKnown) = (image, true);

    /// <summary>It has been decoded before, and what was made of it is likely to be there still.</summary>
    public bool IsKnown { get; internal set; }

    /// <summary>The pixels are there now, and stay for a moment.</summary>
    public bool IsHeld
    {
        get
        {
            _asked = Environment.TickCount64;
            return _image != null;
        }
    }

    public SKImage Image
    {
        get
        {
            _asked = Environment.TickCount64;
            return _image ?? Decode();
        }
    }

    SKImage Decode()
    {
        lock (this)
        {
            if (_image is { } there) return there;
            var image = decode();
            (_image, IsKnown) = (image, true);
            lock (Gate)
            {
                Held.Add(this);
                _bytes += image.Info.BytesSize64;
                if (_bytes > Budget) LetGo();
            }
            return image;
        }
    }

    /// <summary>The collector frees the pixels, since only it knows that nobody draws them.</summary>
    static void LetGo()
    {
        var (now, before) = (Environment.TickCount64, _bytes);
        foreach (var picture in Held.Where(picture => now - picture._asked > Rest).OrderBy(picture => picture._asked).ToArray())
        {
            if (_bytes <= Budget / 2) break;
            _bytes -= picture._image!.Info.BytesSize64;
            picture._image = null;
            Held.Remove(picture);
        }
        if (_bytes < before) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}
