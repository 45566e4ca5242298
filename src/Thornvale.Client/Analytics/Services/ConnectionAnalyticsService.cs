using Thornvale.Core.Net;

namespace Thornvale.Client.Analytics;

/// <summary>Reports slow replies and the traffic of each few minutes.</summary>
public sealed class ConnectionAnalyticsService
{
    public ConnectionAnalyticsService(KivConnectionStats stats, AnalyticsManager analytics)
    {
        stats.LongMessage += reply => analytics.Send(analytics.ProfileEvents.LongMessage(reply.Message, reply.Duration, reply.SentBytes, reply.ReceivedBytes));
        stats.TrafficStats += traffic => analytics.Send(analytics.ProfileEvents.TrafficStats(traffic.MessagesCount, traffic.MessagesDuration,
            traffic.BroadcastsCount, traffic.SentBytes, traffic.ReceivedBytes));
    }
}
