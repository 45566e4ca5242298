using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Services.StandIns;

namespace Thornvale.Client.Tests.Analytics;

/// <summary>Events of a player whose state a test changes, and what a tracker gets of them.</summary>
sealed class TestAnalytics : IAnalyticsTracker
{
    public readonly MemoryLog Log = new();
    public readonly Gamestate Gamestate = new();
    public readonly GameConfig Config = new();
    public readonly SignalBus Signals = new();
    public readonly ServerClock Clock = new(TimeProvider.System);
    public readonly UserAccount Account;
    public readonly List<AnalyticsEvent> Events = [];
    public readonly AnalyticsManager Manager;

    public TestAnalytics(params IAnalyticsTracker[] trackers)
    {
        var store = new SettingsStore();
        Account = new(store, new("https://game.example"), TimeProvider.System, Log);
        var appsFlyer = new AppsFlyerService(new LocalAttribution(store), new(new(), Log), store, Log);
        var texts = new LocalizationManager(new SettingsStore(), new BuiltInTexts([typeof(LocalizationManager).Assembly]), Log);
        var notifications = new SystemNotification(new DesktopNotifications(null!, null!, Log), TimeProvider.System, new Game());
        Manager = new(new(texts, Gamestate, Config, Clock, Account, appsFlyer, notifications, TimeProvider.System), [.. trackers, this], Log);
    }

    public void Send(AnalyticsEvent analyticsEvent) => Events.Add(analyticsEvent);

    /// <summary>What was sent since the last question: the names, and the values of some properties.</summary>
    public string[] Take(params string[] properties)
    {
        string[] sent = [.. Events.Select(e => string.Join(' ', properties.Select(key => e.Properties.GetValueOrDefault(key)).Where(value => value != null).Prepend(e.Name)))];
        Events.Clear();
        return sent;
    }
}
