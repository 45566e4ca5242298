namespace Thornvale.Client.Analytics;

/// <summary>Makes the events of one domain: a method for each, which says all of it in one expression. It sends nothing.</summary>
public abstract class EventBase(AnalyticsContext context)
{
    protected DateTimeOffset Now => context.Now;

    protected AnalyticsEvent CreateEvent(string category, string name) => context.CreateEvent(category, name);
}
