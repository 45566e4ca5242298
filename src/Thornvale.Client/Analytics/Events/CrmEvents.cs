namespace Thornvale.Client.Analytics;

/// <summary>Events that the server asks for by name.</summary>
public sealed class CrmEvents(AnalyticsContext context) : EventBase(context, EventCategories.CRM)
{
    public AnalyticsEvent CrmAnalyticsEvent(string eventName) => CreateEvent(eventName);
}
