using SkiaSharp;

namespace Thornvale.DevTools;

/// <summary>A line of the diagnostics. One that waits for a reply turns red within five seconds.</summary>
public sealed class DiagnosticItem(string message, long started, bool waits)
{
    int _length;

    public string Message => message;
    /// <summary>None while it waits.</summary>
    public long? Ended { get; private set; } = waits ? null : started;

    public void End(long now, int length) => (Ended, _length) = (now, length);

    public (string Text, SKColor Color) Show(TimeProvider time)
    {
        if (!waits) return (message, SKColors.Cyan);
        var passed = (long)time.GetElapsedTime(started, Ended ?? time.GetTimestamp()).TotalMilliseconds;
        if (Ended != null) return ($"{message} - {passed}ms - s:{_length}", new(0, 255, 0));
        var late = Math.Clamp(passed / 5000f, 0, 1);
        return ($"{message} - {passed}ms", new((byte)(127 + 128 * late), (byte)(127 * (1 - late)), (byte)(127 * (1 - late))));
    }
}
