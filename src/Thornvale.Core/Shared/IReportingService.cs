namespace Thornvale.Core.Shared;

/// <summary>Reports errors of services that get it from their container.</summary>
public interface IReportingService
{
    void ReportError(string error);
}

/// <summary>Reports to the crash log.</summary>
public sealed class DefaultReportingService : IReportingService
{
    public void ReportError(string error) => CrashlyticsLogger.CrashlyticsLog(error);
}
