/*
 * Builds the events that measure network traffic and gamestate updates. The methods only pack
 * figures that the caller has measured; nothing is counted, summed or reset here.
 */
namespace Thornvale.Client.Analytics;

/// <summary>How the connection and the merges of the gamestate do.</summary>
public sealed class ProfileEvents(AnalyticsContext context) : EventBase(context, EventCategories.PROFILE)
{
    /// <summary>
    /// The cast hands the duration to AddParam as an object, as TrafficStats does; keep the two
    /// alike so that durations are written the same way.
    /// </summary>
    public AnalyticsEvent LongMessage(string msg, double duration, int sentBytes, int receivedBytes) =>
        CreateEvent("long_message").AddParam("Message", msg).AddParam("Duration", (object)duration)
            .AddParam("Sent_Bytes", sentBytes).AddParam("Received_Bytes", receivedBytes);

    public AnalyticsEvent TrafficStats(int messages, double duration, int broadcasts, int sentBytes, int receivedBytes) =>
        CreateEvent("net_traffic").AddParam("Messages_Count", messages).AddParam("Messages_Duration", (object)duration)
            .AddParam("Broadcasts_Count", broadcasts).AddParam("Sent_Bytes", sentBytes).AddParam("Received_Bytes", receivedBytes);

    /// <summary>
    /// Both counts go out raw, so a ratio of dirty to full has to be worked out by whoever reads
    /// them.
    /// </summary>
    public AnalyticsEvent DirtyGamestateStats(int fullGamestateCount, int dirtyGamestateCount) =>
        CreateEvent("dirty_gamestate_stats").AddParam("Full_Gamestate_Count", fullGamestateCount)
            .AddParam("Dirty_Gamestate_Count", dirtyGamestateCount);
}
