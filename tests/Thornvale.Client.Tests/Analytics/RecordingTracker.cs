using Thornvale.Client.Analytics;

namespace Thornvale.Client.Tests.Analytics;

sealed class RecordingTracker : IAnalyticsTracker
{
    public readonly List<AnalyticsEvent> Events = [];
    public IEnumerable<string> Names => Events.Select(sent => sent.Name);

    public void Send(AnalyticsEvent analyticsEvent) => Events.Add(analyticsEvent);
}
