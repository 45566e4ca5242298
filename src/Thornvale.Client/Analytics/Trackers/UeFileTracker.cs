using Thornvale.Client.App;
using Thornvale.Core.Model.Json;

namespace Thornvale.Client.Analytics;

/// <summary>Writes each event as a line of "events.log", which begins anew in each run.</summary>
public sealed class UeFileTracker : IAnalyticsTracker, IDisposable
{
    /// <summary>What is the same in all events or says little to whoever reads along.</summary>
    static readonly HashSet<string> s_ignoreProperties =
    [
        "Timestamp", "IP", "Device_version", "Game_ID", "Affiliate_ID", "Player_ID", "OS_ID", "OS_version", "Device_category", "Device_ID",
        "Language_ID", "Device_language_ID", "App_version", "Time_zone", "Appsflyer_ID", "Advertisement_ID", "Energy", "Soft_currency",
        "Hard_currency", "Guild_currency", "Bronze_scroll", "Silver_scroll", "Gold_scroll", "Platinum_scroll", "Apples", "Player_level",
        "Ranking_pvp", "Subscription",
    ];

    readonly StreamWriter _file;
    readonly TimeProvider _time;

    public UeFileTracker(DeveloperMode developer, TimeProvider time)
    {
        _file = new(Path.Combine(developer.Folder, "events.log")) { AutoFlush = true };
        _time = time;
    }

    public void Send(AnalyticsEvent analyticsEvent)
    {
        var properties = new OrderedDictionary<string, object?>(analyticsEvent.Properties.Where(p => !s_ignoreProperties.Contains(p.Key)));
        _file.WriteLine($"EVENT {_time.GetLocalNow().Ticks / TimeSpan.TicksPerMillisecond} {ModelJson.Write(properties)}");
    }

    public void Dispose() => _file.Dispose();
}
