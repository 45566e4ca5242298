using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>What was drawn from which source: size and tint in pixels of the window, and a number for anything else that matters.</summary>
public readonly record struct PixelKey(object Source, int Width, int Height, uint Tint = 0xffffffff, long Variant = 0);

/// <summary>
/// Pictures drawn once at the window's scale, so that showing them is a plain copy. Those not seen for the longest time go
/// when the budget is spent. Main thread only.
/// </summary>
public sealed class PixelCache(long budget = 128 << 20)
{
    readonly Dictionary<PixelKey, Pixels> _all = new();
    long _frame;

    public long Budget { get; set; } = budget;
    public long Bytes { get; private set; }
    public int Count => _all.Count;

    public Pixels? Find(in PixelKey key) => _all.TryGetValue(key, out var found) && found.Use() ? found : null;

    /// <summary>Takes over an image that was drawn elsewhere, such as on a worker thread.</summary>
    public Pixels Add(in PixelKey key, SKImage image)
    {
        if (_all.Remove(key, out var old)) Drop(old);
        var pixels = new Pixels(this, image);
        pixels.Use();
        Bytes += pixels.Bytes;
        return _all[key] = pixels;
    }

    /// <summary>After drawing: what this frame used stays.</summary>
    internal void EndFrame()
    {
        _frame++;
        if (Bytes <= Budget) return;
        foreach (var (key, pixels) in _all.Where(p => p.Value.LastFrame < _frame - 1).OrderBy(p => p.Value.LastFrame).ToList())
        {
            _all.Remove(key);
            Drop(pixels);
            if (Bytes <= Budget * 3 / 4) return; // some room, so that not every frame has to look
        }
    }

    void Drop(Pixels pixels)
    {
        Bytes -= pixels.Bytes;
        pixels.Image.Dispose();
        pixels.Gone = true;
    }

    /// <summary>Pixels of the cache. Call Use in every frame that shows them, and ask the cache again when it returns false.</summary>
    public sealed class Pixels
    {
        readonly PixelCache _cache;
        internal Pixels(PixelCache cache, SKImage image) { _cache = cache; Image = image; Bytes = (long)image.Width * image.Height * 4; }
        public SKImage Image { get; }
        internal long Bytes { get; }
        internal long LastFrame { get; private set; }
        internal bool Gone { get; set; }
        public bool Use() { LastFrame = _cache._frame; return !Gone; }
    }
}
