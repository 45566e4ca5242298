namespace Thornvale.Stage;

/// <summary>Writes errors of components and tasks to the log, but does not fill it with one that comes in every frame.</summary>
sealed class ErrorReports(ILog log)
{
    const int PerMinute = 10;
    readonly Dictionary<string, int> _counts = new();
    long _minute;

    public void Report(Exception error, object? source)
    {
        string message = source switch
        {
            null => error.Message,
            Component c => $"{c}: {error.Message}",
            _ => $"{source.GetType().Name}: {error.Message}",
        };
        int count;
        lock (_counts)
        {
            if (Environment.TickCount64 / 60_000 is var minute && minute != _minute)
            {
                _counts.Clear();
                _minute = minute;
            }
            count = _counts[message] = _counts.GetValueOrDefault(message) + 1;
        }
        if (count <= PerMinute) log.Error(message, error);
        if (count == PerMinute) log.Warn($"the last error is not repeated for the rest of the minute: {message}");
    }
}
