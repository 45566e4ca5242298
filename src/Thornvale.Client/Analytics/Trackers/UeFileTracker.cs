using Thornvale.Client.App;
using Thornvale.Core.Model.Json;

namespace Thornvale.Client.Analytics;

/// <summary>Writes each event as a line of "events.log", which begins anew in each run.</summary>
public sealed class UeFileTracker(DeveloperMode developer, TimeProvider time) : IAnalyticsTracker, IDisposable
{
    /// <summary>What is the same in all events or says little to whoever reads along.</summary>
    static readonly HashSet<string> IgnoreProperties =
    [
        "Timestamp", "IP", "Device_version", "Game_ID", "Affiliate_ID", "Player_ID", "OS_ID", "OS_version", "Device_category", "Device_ID",
        "Language_ID", "Device_language_ID", "App_version", "Time_zone", "Appsflyer_ID", "Advertisement_ID", "Energy", "Soft_currency",
        "Hard_currency", "Guild_currency", "Bronze_scroll", "Silver_scroll", "Gold_scroll", "Platinum_scroll", "Apples", "Player_level",
        "Ranking_pvp", "Subscription",
    ];

    StreamWriter? _file;

    public void Send(AnalyticsEvent analyticsEvent)
    {
        _file ??= new(new FileStream(Path.Combine(developer.Folder, "events.log"), FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        var properties = new OrderedDictionary<string, object?>(analyticsEvent.Properties.Where(property => !IgnoreProperties.Contains(property.Key)));
        _file.WriteLine($"EVENT {time.GetLocalNow().Ticks / TimeSpan.TicksPerMillisecond} {ModelJson.Write(properties)}");
    }

    public void Dispose() => _file?.Dispose();
}
