using Thornvale.Stage;

namespace Thornvale;

/// <summary>Says on the console what goes wrong, for those who look at pictures and at no log.</summary>
sealed class ConsoleErrors(ILog log) : ILog
{
    /// <summary>What the program ends with: 1 after an error.</summary>
    public int ExitCode { get; private set; }

    public void Write(LogLevel level, string message, Exception? error = null)
    {
        log.Write(level, message, error);
        if (level < LogLevel.Warning) return;
        Console.Error.WriteLine($"{level}: {message}");
        if (level == LogLevel.Error) ExitCode = 1;
    }
}
