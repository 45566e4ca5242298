namespace Thornvale.DevTools;

/// <summary>A line of the diagnostics. One that waits for a reply turns red within five seconds.</summary>
/// <param name="message">With mark-up.</param>
/// <param name="colour">None for a request, which waits for its reply.</param>
public sealed class DiagnosticItem(string message, long started, string? colour = null)
{
    int _length;

    public string Message => message;
    /// <summary>None while it waits.</summary>
    public long? Ended { get; private set; } = colour == null ? null : started;

    public void End(long now, int length) => (Ended, _length) = (now, length);

    /// <summary>With the mark-up of its colour.</summary>
    public string Show(TimeProvider time)
    {
        if (colour != null) return $"<color={colour}>{message}</color>";
        var passed = (long)time.GetElapsedTime(started, Ended ?? time.GetTimestamp()).TotalMilliseconds;
        if (Ended != null) return $"<color=#00ff00>{message} - {passed}ms - s:{_length}</color>";
        var late = Math.Clamp(passed / 5000f, 0, 1);
        var (red, others) = ((byte)(127 + 128 * late), (byte)(127 * (1 - late)));
        return $"<color=#{red:x2}{others:x2}{others:x2}>{message} - {passed}ms</color>";
    }
}
