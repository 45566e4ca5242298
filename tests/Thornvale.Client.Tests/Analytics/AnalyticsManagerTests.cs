using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Tests.Analytics;

public sealed class AnalyticsManagerTests
{
    readonly MemoryLog _log = new();
    readonly Gamestate _gamestate = new();
    readonly RecordingTracker _first = new(), _last = new();

    AnalyticsManager Create(params IAnalyticsTracker[] trackers)
    {
        var context = new AnalyticsContext(new LocalizationManager(new SettingsStore(), new BuiltInTexts([]), _log), _gamestate, new GameConfig(),
            new ServerClock(TimeProvider.System), TimeProvider.System);
        return new(context, trackers, _log);
    }

    [Fact]
    public void A_tracker_that_fails_is_logged_and_disturbs_nobody()
    {
        var analytics = Create(_first, new FailingTracker(), _last);
        analytics.Send(analytics.GamePreparationEvents.TutorialCompleted());

        Assert.Equal(["tutorial_completed"], _first.Names);
        Assert.Equal(["tutorial_completed"], _last.Names);
        Assert.Contains(_log.Entries, entry => entry.Level == LogLevel.Error && entry.Message.Contains(nameof(FailingTracker)));
    }

    [Fact]
    public void Who_plays_on_behalf_of_another_leaves_no_trace()
    {
        var analytics = Create(_first);
        analytics.SetPlayerId(-1);
        analytics.Send(analytics.GamePreparationEvents.TutorialCompleted());
        Assert.Empty(_first.Events);
    }

    [Fact]
    public void Each_event_describes_the_player_at_that_moment()
    {
        var analytics = Create(_first);
        _gamestate.GameItems.SetItems([new() { Name = "coin", Amount = 50 }]);
        _gamestate.DragonCollection.SetItem(1, new(1, "dragon_red", 3));
        analytics.Send(analytics.GamePreparationEvents.TutorialCompleted());

        var properties = Assert.Single(_first.Events).Properties;
        Assert.Equal(60, properties.Count); // 59 and the time: without a league there is no rank
        Assert.Equal(("50", "0", "none"), (properties["Soft_currency"], properties["Diamond_scroll "], properties["Guild_id"]));
        Assert.Equal(["dragon_red_3"], (List<string>)properties["Dragon_list"]!);
        Assert.Equal(13, ((string)properties["Timestamp_id"]!).Length);
    }

    [Theory]
    [InlineData(2, "Etc/GMT-2")]
    [InlineData(-5, "Etc/GMT+5")]
    [InlineData(0, "Etc/GMT")]
    [InlineData(5.5, "Etc/GMT-6")]
    [InlineData(4.5, "Etc/GMT-4")]
    [InlineData(-3.5, "Etc/GMT+4")]
    public void Time_zones_are_named_with_the_sign_turned_round(double hours, string name) =>
        Assert.Equal(name, AnalyticsContext.GetTimeZone(TimeSpan.FromHours(hours)));

    sealed class FailingTracker : IAnalyticsTracker
    {
        public void Send(AnalyticsEvent analyticsEvent) => throw new IOException("No space left on device");
    }
}
