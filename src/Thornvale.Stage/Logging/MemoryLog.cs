namespace Thornvale.Stage;

public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Error);

/// <summary>Keeps the last entries, for tests and developers.</summary>
/// <param name="next">Gets all entries too.</param>
public sealed class MemoryLog(ILog? next = null) : ILog
{
    const int Kept = 1000;
    readonly Queue<LogEntry> _entries = new();

    /// <summary>From the thread that writes.</summary>
    public event Action<LogEntry>? Written;

    public LogEntry[] Entries { get { lock (_entries) return _entries.ToArray(); } }
    public LogEntry[] Errors => Entries.Where(e => e.Level == LogLevel.Error).ToArray();

    public void Write(LogLevel level, string message, Exception? error = null)
    {
        lock (_entries)
        {
            if (_entries.Count == Kept) _entries.Dequeue();
            _entries.Enqueue(new(level, message, error));
        }
        next?.Write(level, message, error);
        Written?.Invoke(new(level, message, error));
    }
}
