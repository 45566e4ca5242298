using System.Globalization;
using Thornvale.Client.Contracts.Developer;
using Thornvale.Core.Net;

namespace Thornvale.DevTools;

/// <summary>The last lines of the run's log and of the network.</summary>
public sealed class ConsoleLogs : IDeveloperConsole
{
    const int _numberOfStoredLogs = 200, LongestLine = 200;
    readonly Queue<LogMessage> _logs = new();
    readonly TimeProvider _time;

    public ConsoleLogs(ILog log, NetworkLog network, TimeProvider time)
    {
        _time = time;
        network.Line += Log;
        if (log is MemoryLog run) run.Written += entry => Log(entry.Message, entry.Level switch
        {
            LogLevel.Error => "Negative",
            LogLevel.Warning => "TextGold",
            _ => "TextSoft",
        });
    }

    /// <param name="Message">With the mark-up of its colour.</param>
    public sealed record LogMessage(DateTimeOffset Time, string Message)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Time:HH:mm:ss} {Message}");
    }

    public bool LogsVisible { get; set; }

    /// <summary>All since the start, also those that are no longer kept.</summary>
    public int TotalLogsCount { get; private set; }

    /// <summary>The oldest first.</summary>
    public LogMessage[] Logs { get { lock (_logs) return [.. _logs]; } }

    /// <summary>From any thread.</summary>
    public void Log(string log, string color)
    {
        lock (_logs)
        {
            if (_logs.Count == _numberOfStoredLogs) _logs.Dequeue();
            _logs.Enqueue(new(_time.GetLocalNow(), $"<color={color}>{Text.Escape(log[..Math.Min(log.Length, LongestLine)])}</color>"));
            TotalLogsCount++;
        }
    }
}
