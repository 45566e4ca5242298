using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.App;

/// <summary>Writes what becomes of the connection into the log, and into the crash reports of players whom the server asks for it.</summary>
public sealed class ApplicationLifeCycleDiagnostic(ActiveFeaturesService features, IFirebaseService firebase, ILog log)
{
    public bool _IsDiagnosticEnable => features.IsFeatureActive(Features.DIAGNOSTIC_CONNECTION_FLOW) && firebase.IsInitialized;

    public void Log(string text)
    {
        log.Info(text);
        if (_IsDiagnosticEnable) CrashlyticsLogger.CrashlyticsLog(text);
    }

    public void Warn(string text)
    {
        log.Warn(text);
        if (_IsDiagnosticEnable) CrashlyticsLogger.CrashlyticsLog(text);
    }

    public void Error(Exception error)
    {
        log.Error(error.Message);
        if (_IsDiagnosticEnable) CrashlyticsLogger.CrashlyticsLogException(error);
    }
}
