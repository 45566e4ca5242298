using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>What was drawn from which source: size and tint in pixels of the window, and a number for anything else that matters.</summary>
public readonly record struct PixelKey(object Source, int Width, int Height, uint Tint = 0xffffffff, long Variant = 0);

/// <summary>
/// Pictures drawn once at the window's scale, so that showing them is a plain copy. Those not seen for the longest time go
/// when the budget is spent. Main thread only.
/// </summary>
public sealed class PixelCache(long budget = PixelCache.MaxBudget)
{
    const long MaxBudget = 128 << 20;

    /// <summary>The richest screens show pictures that would fill this one 16 times. With as much again, whoever goes back finds his screen as it was.</summary>
    const int Screens = 32;

    readonly Dictionary<PixelKey, Pixels> _all = new();
    readonly List<Pixels> _missing = [], _unseen = [];
    List<SKImage> _leaving = [];
    readonly Dictionary<PixelKey, Task> _ahead = [];
    long _frame;

    public long Budget { get; set; } = budget;
    internal void FitScreen(int width, int height) => Budget = Math.Min(MaxBudget, (long)width * height * 4 * Screens);
    public long Bytes { get; private set; }
    public int Count => _all.Count;

    public Pixels? Find(in PixelKey key) => _all.TryGetValue(key, out var found) && found.Use() ? found : null;

    /// <summary>Takes over an image that was drawn elsewhere, such as on a worker thread.</summary>
    public Pixels Add(in PixelKey key, SKImage image) => Add(key, new Pixels(this, image));

    /// <summary>The picture will be there when the frame is drawn.</summary>
    internal Pixels Add(in PixelKey key, SpriteDrawing drawing)
    {
        var pixels = new Pixels(this, drawing);
        _missing.Add(pixels);
        return Add(key, pixels);
    }

    /// <summary>Has it drawn on another thread. What cannot be drawn fails where it is shown.</summary>
    internal Task AddAhead(in PixelKey key, Func<SKImage> draw)
    {
        if (_ahead.TryGetValue(key, out var drawn)) return drawn;
        drawn = Await(key, Task.Run(draw));
        if (!drawn.IsCompleted) _ahead[key] = drawn; // a quick thread may have been first
        return drawn;
    }

    async Task Await(PixelKey key, Task<SKImage> drawing)
    {
        try
        {
            var image = await drawing;
            if (Find(key) == null) Add(key, image);
            else image.Dispose(); // it was needed sooner
        }
        catch (Exception) { /* whoever shows it hears of it again */ }
        finally { _ahead.Remove(key); }
    }

    Pixels Add(in PixelKey key, Pixels pixels)
    {
        if (_all.Remove(key, out var old)) Drop(old);
        pixels.Key = key;
        pixels.Use();
        Bytes += pixels.Bytes;
        return _all[key] = pixels;
    }

    /// <summary>The last frame found all that it shows, and nothing more is on its way.</summary>
    internal bool IsComplete { get; private set; } = true;

    /// <summary>Before drawing: threads share what the frame lacks, so that a new screen comes sooner.</summary>
    internal void DrawMissing()
    {
        IsComplete = _missing.Count == 0 && _ahead.Count == 0;
        if (_missing.Count == 0) return;
        var drawings = _missing.Where(pixels => !pixels.IsDrawn).Select(pixels => pixels.Drawing!).ToArray();
        _missing.Clear();
        if (drawings.Sum(drawing => drawing.Width * drawing.Height) < Crew.WorthIt) return; // they are drawn where they are shown
        Crew.Run(drawings.Length, i => Try(drawings[i].Decode));
        var parts = drawings.SelectMany(drawing => Enumerable.Range(0, drawing.Parts).Select(part => (Action)(() => drawing.Draw(part)))).ToArray();
        Crew.Run(parts.Length, i => Try(parts[i]));
    }

    static void Try(Action draw)
    {
        try { draw(); }
        catch (Exception) { /* whoever shows it hears of it again */ }
    }

    /// <summary>After drawing: what this frame used stays.</summary>
    internal void EndFrame()
    {
        _frame++;
        if (Bytes > Budget) LetGo();
        if (_leaving.Count == 0) return;
        // The system takes its time to get so much memory back: 5 to 15 ms.
        ThreadPool.UnsafeQueueUserWorkItem(static images => images.ForEach(image => image.Dispose()), _leaving, preferLocal: false);
        _leaving = [];
    }

    void LetGo()
    {
        foreach (var pixels in _all.Values) if (pixels.LastFrame < _frame - 1) _unseen.Add(pixels);
        _unseen.Sort(static (a, b) => a.LastFrame.CompareTo(b.LastFrame));
        foreach (var pixels in _unseen)
        {
            _all.Remove(pixels.Key);
            Drop(pixels);
            if (Bytes <= Budget * 3 / 4) break; // some room, so that not every frame has to look
        }
        _unseen.Clear();
    }

    void Drop(Pixels pixels)
    {
        if (pixels.Key.Source is SpriteLook look) look.Sprite.Forget();
        Bytes -= pixels.Bytes;
        if (pixels.IsDrawn) _leaving.Add(pixels.Image);
        pixels.Gone = true;
    }

    /// <summary>Pixels of the cache. Call Use in every frame that shows them, and ask the cache again when it returns false.</summary>
    public sealed class Pixels
    {
        readonly PixelCache _cache;
        readonly Lazy<SKImage> _image;

        Pixels(PixelCache cache, int width, int height, Lazy<SKImage> image) => (_cache, Width, Height, _image) = (cache, width, height, image);
        internal Pixels(PixelCache cache, SKImage image) : this(cache, image.Width, image.Height, new(image)) { }
        internal Pixels(PixelCache cache, SpriteDrawing drawing) : this(cache, drawing.Width, drawing.Height, new(drawing.ToImage)) => Drawing = drawing;

        public SKImage Image => _image.Value;
        public int Width { get; }
        public int Height { get; }
        internal SpriteDrawing? Drawing { get; }
        internal bool IsDrawn => _image.IsValueCreated;
        internal long Bytes => (long)Width * Height * 4;
        internal PixelKey Key { get; set; }
        internal long LastFrame { get; private set; }
        internal bool Gone { get; set; }
        public bool Use() { LastFrame = _cache._frame; return !Gone; }
    }
}
