using System.Globalization;

namespace Thornvale.Stage;

/// <summary>One file for each run, one line for each event.</summary>
public sealed class FileLog : ILog, IDisposable
{
    const int KeptRuns = 20;
    readonly Lock _lock = new();
    readonly StreamWriter _writer;
    readonly TimeProvider _time;

    public FileLog(string folder, TimeProvider? time = null)
    {
        _time = time ?? TimeProvider.System;
        Directory.CreateDirectory(folder);
        foreach (string old in Directory.GetFiles(folder, "*.log").OrderDescending().Skip(KeptRuns - 1))
            try { File.Delete(old); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { } // under Windows what another game still writes stays
        string started = _time.GetLocalNow().ToString("yyyy-MM-dd HH.mm.ss.fff", CultureInfo.InvariantCulture);
        Path = System.IO.Path.Combine(folder, $"{started} {Environment.ProcessId}.log");
        _writer = new StreamWriter(Path) { AutoFlush = true };
    }

    /// <summary>Where this run is written.</summary>
    public string Path { get; }

    public void Write(LogLevel level, string message, Exception? error = null)
    {
        string time = _time.GetLocalNow().ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
        string text = error == null ? message : $"{message} | {error}";
        Try(() => _writer.WriteLine($"{time} {level,-7} {text.ReplaceLineEndings(" | ")}"));
    }

    public void Dispose() => Try(_writer.Dispose);

    /// <summary>A full disk costs lines, not the game.</summary>
    void Try(Action write)
    {
        lock (_lock)
            try { write(); } catch (IOException) { }
    }
}
