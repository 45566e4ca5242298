using System.Text;

namespace Thornvale.Client.Analytics;

/// <summary>Writes events into the log of the run. Tags tell the properties that all events have from their own.</summary>
public sealed class ConsoleOutputTracker(ILog log) : IAnalyticsTracker
{
    static readonly HashSet<string> IgnoreProperties = ["Timestamp", "IP", "Device_version", "Event_category", "Event_name"];

    static readonly HashSet<string> DefaultProperties =
    [
        "Game_ID", "Affiliate_ID", "Player_ID", "OS_ID", "OS_version", "Device_category", "Device_version", "Device_ID", "Language_ID",
        "Device_language_ID", "App_version", "Time_zone", "Appsflyer_ID", "Advertisement_ID", "Energy", "Soft_currency", "Hard_currency",
        "Guild_currency", "Bronze_scroll", "Silver_scroll", "Gold_scroll", "Platinum_scroll", "Apples", "Player_level", "Ranking_pvp", "Subscription",
    ];

    public void Send(AnalyticsEvent analyticsEvent)
    {
        var text = new StringBuilder($"AnalyticsEvent name: <color=white>{analyticsEvent.Name}</color>, category: <color=white>{analyticsEvent.Category}</color>\n");
        foreach (var (key, value) in analyticsEvent.Properties)
        {
            if (IgnoreProperties.Contains(key)) continue;
            var line = $"{key}: {PropertyText.Of(value)}";
            text.Append(DefaultProperties.Contains(key) ? $"<i>{line}</i>\n" : $"{line}\n");
        }
        log.Info(text.ToString());
    }
}
