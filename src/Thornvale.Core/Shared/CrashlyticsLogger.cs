using System.Diagnostics;

namespace Thornvale.Core.Shared;

/// <summary>Where lines and exceptions of unexpected states go.</summary>
public interface ICrashLog
{
    void Log(string line);
    void LogException(Exception exception);
}

/// <summary>
/// The one door to the crash log. It is static because records that the JSON mapper creates have no constructor arguments
/// and still must report what is wrong with their data.
/// </summary>
public static class CrashlyticsLogger
{
    /// <summary>Set once at start-up.</summary>
    public static ICrashLog Log { get; set; } = new TraceLog();

    public static void CrashlyticsLog(string log) => Log.Log(log);

    public static void CrashlyticsLogException(Exception e) => Log.LogException(e);

    sealed class TraceLog : ICrashLog
    {
        public void Log(string line) => Trace.TraceError(line);

        public void LogException(Exception exception) => Trace.TraceError(exception.ToString());
    }
}
