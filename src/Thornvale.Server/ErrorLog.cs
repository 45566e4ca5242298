using Microsoft.Extensions.Logging;

namespace Thornvale.Server;

/// <summary>Passes errors on to whoever has started the server.</summary>
sealed class ErrorLog(Action<string, Exception?> failed) : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;
    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;
    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Error;

    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        if (IsEnabled(logLevel)) failed(formatter(state, exception), exception);
    }

    public void Dispose() { }
}
