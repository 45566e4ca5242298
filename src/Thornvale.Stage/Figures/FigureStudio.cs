using System.Collections.Concurrent;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Draws the frames of figures ahead, on worker threads, into the game's pixel cache. Figures that look alike share their frames.
/// Everything but the drawing itself happens on the main thread.
/// </summary>
public sealed class FigureStudio(PixelCache pixels)
{
    /// <summary>Not all cores: the main thread and the renderer need theirs.</summary>
    static readonly int Workers = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    readonly Dictionary<(FigureData Skeleton, FigureData Look, int Scale), FigurePainter> _painters = [];
    readonly HashSet<PixelKey> _asked = [];
    readonly ConcurrentQueue<Action> _waiting = [];
    readonly ConcurrentQueue<(PixelKey Key, SKImage? Image)> _drawn = [];
    int _busy;

    /// <summary>Draws missing frames at once instead of a moment later: for pictures taken without a display.</summary>
    public bool Immediate { get; set; }

    /// <summary>The painter for a look at so many pixels a unit.</summary>
    public FigurePainter Painter(FigureData skeleton, FigureData look, float scale)
    {
        var key = (skeleton, look, (int)MathF.Round(scale * 1000));
        if (_painters.TryGetValue(key, out var painter)) return painter;
        if (_painters.Count >= 48) _painters.Clear(); // those in use are held by their figures
        return _painters[key] = new(skeleton, look, key.Item3 / 1000f);
    }

    /// <summary>The drawn frame, or nothing yet; then it is on its way.</summary>
    public PixelCache.Pixels? Frame(FigurePainter painter, FigurePose pose, FigurePoseKey key)
    {
        while (_drawn.TryDequeue(out var done))
        {
            _asked.Remove(done.Key);
            if (done.Image != null) pixels.Add(done.Key, done.Image);
        }
        if (!_waiting.IsEmpty) Wake();
        var place = new PixelKey(new Place(painter, key), 0, 0);
        if (pixels.Find(place) is { } found) return found;
        if (Immediate) return pixels.Add(place, painter.Draw(pose.At(painter.Skeleton.Bones)));
        if (_asked.Add(place)) Ask(painter, place, pose.At(painter.Skeleton.Bones));
        return null;
    }

    void Ask(FigurePainter painter, PixelKey place, FigureMoment moment)
    {
        _waiting.Enqueue(() =>
        {
            SKImage? image = null;
            try { image = painter.Draw(moment); }
            finally { _drawn.Enqueue((place, image)); }
        });
        Wake();
    }

    void Wake()
    {
        if (Interlocked.Increment(ref _busy) <= Workers) Task.Run(Work).Forget();
        else Interlocked.Decrement(ref _busy);
    }

    void Work()
    {
        try { while (_waiting.TryDequeue(out var draw)) draw(); }
        finally { Interlocked.Decrement(ref _busy); }
    }

    sealed record Place(FigurePainter Painter, FigurePoseKey Pose);
}
