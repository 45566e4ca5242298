using System.Globalization;

namespace Thornvale.Client.Tests.Analytics;

public sealed class AnalyticsManagerTests
{
    [Fact]
    public void A_tracker_that_fails_is_logged_and_disturbs_nobody()
    {
        var analytics = new TestAnalytics(new FailingTracker());
        analytics.Manager.Send(analytics.Manager.GamePreparationEvents.TutorialCompleted());

        Assert.Equal(["tutorial_completed"], analytics.Take());
        Assert.Contains(nameof(FailingTracker), Assert.Single(analytics.Log.Errors).Message);
    }

    [Fact]
    public void Who_plays_on_behalf_of_another_leaves_no_trace()
    {
        var analytics = new TestAnalytics();
        analytics.Account.Update(new() { User = new() { UserId = 5, OriginalUserId = 7 } });
        analytics.Manager.Send(analytics.Manager.GamePreparationEvents.TutorialCompleted());
        Assert.Empty(analytics.Events);
    }

    [Fact]
    public void Each_event_describes_the_player_at_that_moment()
    {
        var analytics = new TestAnalytics();
        analytics.Gamestate.GameItems.SetItems([new() { Name = "coin", Amount = 50 }]);
        analytics.Gamestate.DragonCollection.SetItem(1, new(1, "dragon_red", 3));
        analytics.Manager.Send(analytics.Manager.GamePreparationEvents.TutorialCompleted());

        var properties = Assert.Single(analytics.Events).Properties;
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

    [Fact]
    public void Numbers_read_the_same_whatever_the_player_speaks()
    {
        var (before, events) = (CultureInfo.CurrentCulture, new TestAnalytics().Manager.GamePreparationEvents);
        CultureInfo.CurrentCulture = new("sv-SE"); // with a decimal comma, and a minus of its own
        try
        {
            Assert.Equal("m1_-2_5", events.UnlockContentEvent(GamePreparationEvents.ContentWindowAction.VIEW, "", "m1", "", new(-2, 5)).Properties["Hex_coordinates"]);
            Assert.Equal("SPEED_0.15_FACTOR_3", GamePreparationEvents.PrintStats(
                new() { Statistics = Statistics.SPEED, Value = .15f, ModificationType = ModificationType.FACTOR, Level = 3 }, [])["MainStat"]);
        }
        finally { CultureInfo.CurrentCulture = before; }
    }

    [Fact]
    public void Rewards_of_one_name_are_summed()
    {
        RewardItem[] prizes = [Coins(50), new() { Name = "gold", Amount = 5 }, Coins(20), new() { Name = "coin", Amount = 3, Status = RewardStatus.LOST }];
        var events = new TestAnalytics().Manager;

        Assert.Equal("{'coin': '70', 'gold': '5'}", GamePreparationEvents.GetInboxRewardsParam(
            [.. prizes.Take(3).Select(prize => new WaitingReward { Item = prize })]));
        foreach (var (sent, key) in new (AnalyticsEvent, string)[]
        {
            (events.PvpEvents.EndSeason(prizes.Take(3), PvpEvents.EndSeasonType.CYCLE), "Prizes"),
            (events.ShopEvents.GuildOffer(ShopEvents.GuildOfferAction.View, prizes.Take(3), [], false), "Own_prizes"),
        })
            Assert.Equal([new("coin", 70), new("gold", 5)], (IEnumerable<KeyValuePair<string, int>>)sent.Properties[key]!);

        static RewardItem Coins(int amount) => new() { Name = "coin", Amount = amount };
    }

    [Fact]
    public void No_event_tells_what_opens_an_account_or_a_gift()
    {
        var events = new TestAnalytics().Manager;
        Assert.Equal("None", events.ConnectionEvents.InstallationIdCreated().Properties["InstallationId"]);
        Assert.Equal("hidden", events.GamePreparationEvents.StartGameEvent([], "GIFT-1234").Properties["Deep_link_value"]);
        Assert.Equal("app-qx://gift", events.GamePreparationEvents.OpenDeepLink("app-qx://gift?token=1234", "external").Properties["Link"]);
    }

    sealed class FailingTracker : IAnalyticsTracker
    {
        public void Send(AnalyticsEvent analyticsEvent) => throw new IOException("No space left on device");
    }
}
