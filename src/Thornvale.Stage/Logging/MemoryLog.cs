namespace Thornvale.Stage;

/// <summary>Keeps the last entries and passes them on: for tests and for a console inside the game.</summary>
public sealed class MemoryLog(int capacity = 1000, ILog? next = null, TimeProvider? time = null) : ILog
{
    readonly Queue<LogEntry> _entries = new();
    readonly TimeProvider _time = time ?? TimeProvider.System;

    /// <summary>Raised on the thread that writes.</summary>
    public event Action<LogEntry>? Written;

    public LogEntry[] Entries { get { lock (_entries) return _entries.ToArray(); } }
    public LogEntry[] Errors => Entries.Where(e => e.Level == LogLevel.Error).ToArray();

    public void Write(LogLevel level, string message, Exception? error = null)
    {
        var entry = new LogEntry(_time.GetUtcNow(), level, message, error);
        lock (_entries)
        {
            if (_entries.Count == capacity) _entries.Dequeue();
            _entries.Enqueue(entry);
        }
        next?.Write(level, message, error);
        Written?.Invoke(entry);
    }

    public void Clear() { lock (_entries) _entries.Clear(); }
}
