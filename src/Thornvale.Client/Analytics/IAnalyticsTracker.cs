namespace Thornvale.Client.Analytics;

/// <summary>Takes events to one destination. Every registered one is found by this interface; all get the same event and only read it.</summary>
public interface IAnalyticsTracker
{
    void Send(AnalyticsEvent analyticsEvent);
}
