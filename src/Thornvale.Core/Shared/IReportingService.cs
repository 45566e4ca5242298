namespace Thornvale.Core.Shared;

/// <summary>Reports errors of services that get it from their container.</summary>
public interface IReportingService
{
    void ReportError(string error);
    void ReportException(string error);
}

/// <summary>Reports to the crash log.</summary>
public sealed class DefaultReportingService : IReportingService
{
    public void ReportError(string error) => CrashlyticsLogger.CrashlyticsLog(error);
    public void ReportException(string error) => CrashlyticsLogger.CrashlyticsLogException(new InvalidOperationException(error));
}
