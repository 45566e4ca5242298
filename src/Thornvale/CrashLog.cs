using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>What the data and the connection find wrong goes into the log of the run.</summary>
sealed class CrashLog(ILog log) : ICrashLog
{
    public void Log(string line) => log.Warn(line);
    public void LogException(Exception exception) => log.Error(exception.Message, exception);
}
