namespace Thornvale.Stage;

public enum LogLevel { Debug, Info, Warning, Error }

/// <summary>Where a run writes what happened. Any thread may write. Never hand it a secret.</summary>
public interface ILog
{
    void Write(LogLevel level, string message, Exception? error = null);
}

public static class LogExtensions
{
    public static void Debug(this ILog log, string message) => log.Write(LogLevel.Debug, message);
    public static void Info(this ILog log, string message) => log.Write(LogLevel.Info, message);
    public static void Warn(this ILog log, string message, Exception? error = null) => log.Write(LogLevel.Warning, message, error);
    public static void Error(this ILog log, string message, Exception? error = null) => log.Write(LogLevel.Error, message, error);
}
