namespace Thornvale.Client.Tests.Analytics;

/// <summary>What is reported because the player's state has changed, without any feature asking for it.</summary>
public sealed class ChangeAnalyticsTests
{
    readonly TestAnalytics _analytics = new();

    [Fact]
    public void Another_account_has_won_and_spent_nothing()
    {
        using var game = new RunningGame();
        _analytics.Config.GameItemsConfig.AddType(new(GameItemCategory.SOFT_CURRENCY, "coin", 0, false, 0, false));
        using var service = new GameCurrencyAnalyticsService(_analytics.Gamestate, _analytics.Config, _analytics.Manager, game.App.Get<NavigationManager>(), _analytics.Signals);
        SetCoins(100);
        service.Initialize();
        SetCoins(150);
        Assert.Equal(["resource_change battle/Finish 50"], _analytics.Take("Command", "Amount"));

        _analytics.Signals.Fire(new OnAccountChangedSignal());
        SetCoins(20_000);
        Assert.Empty(_analytics.Take());
        SetCoins(19_990);
        Assert.Equal(["resource_change battle/Finish -10"], _analytics.Take("Command", "Amount"));
    }

    [Fact]
    public void Each_prize_of_an_event_is_reported_once_when_the_points_reach_it()
    {
        var running = new Event { Data = new() { EventId = "summer_cup_2", Prizes = [.. new[] { 10, 20, 30 }.Select(points => new EventReward { Points = points })] } };
        _analytics.Gamestate.EventsCollection.SetItem(1, running);
        using var service = new EventsAnalyticsService(_analytics.Gamestate, _analytics.Manager, _analytics.Clock, _analytics.Signals);
        service.Initialize();
        foreach (var points in new[] { 10, 9, 10, 35, 35 })
        {
            running.CurrentPoints = points;
            Changed();
        }
        Assert.Equal(["event_mission 0", "event_mission 0", "event_mission 1", "event_mission 2", "finished_event_summer_cup"], _analytics.Take("Prize_index"));
    }

    [Fact]
    public void The_inbox_reports_what_comes_and_goes_but_not_what_was_there()
    {
        using var service = new InboxAnalyticsService(_analytics.Gamestate, _analytics.Manager, _analytics.Signals);
        service.Initialize();
        var inbox = _analytics.Gamestate.InboxRewardsCollection;
        inbox.SetItem(1, new() { Id = 1, Item = new() { Name = "coin", Amount = 5 } });
        Changed();
        Assert.Empty(_analytics.Take());
        inbox.SetItem(2, new() { Id = 2, Item = new() { Name = "gold", Amount = 1 } });
        inbox.Keys = [2];
        Changed();
        Assert.Equal(["inbox_change add {'gold': '1'}", "inbox_change remove {'coin': '5'}"], _analytics.Take("Action", "Changed_item"));
    }

    [Fact]
    public void War_points_are_complete_at_their_limit()
    {
        _analytics.Config.GuildWarPointsConfig.IndividualChestPoints.Offense.Limit = 30;
        var points = _analytics.Gamestate.Wars.IndividualPoints["war"] = new() { OffensePoints = 5 };
        using var service = new IndividualWarPointsAnalyticsService(_analytics.Gamestate, _analytics.Config, _analytics.Manager, _analytics.Signals);
        service.Initialize();
        foreach (var offense in new[] { 29, 30 })
        {
            points.OffensePoints = offense;
            Changed();
        }
        Assert.Equal(["guild_war_individual_progress PROGRESS Offense 24", "guild_war_individual_progress COMPLETION Offense 30"],
            _analytics.Take("Action", "Section", "Amount"));
    }

    [Theory]
    [InlineData(7, 9, false, "missing_gamestate 7 9")]
    [InlineData(7, 8, false, null)]
    [InlineData(0, 9, false, null)]
    [InlineData(7, 9, true, null)]
    public void A_gap_in_the_numbers_of_the_parts_is_reported(int previous, int current, bool full, string? reported)
    {
        _analytics.Gamestate.DirtableData.Counter = previous;
        using var service = new GamestateAnalyzeService(_analytics.Gamestate, _analytics.Manager, _analytics.Signals, TimeProvider.System);
        service.Initialize();
        (_analytics.Gamestate.DirtableData.Counter, _analytics.Gamestate.DirtableData.FullGamestate) = (current, full);
        Changed();
        Assert.Equal(reported == null ? [] : [reported], _analytics.Take("Previous", "Current"));
    }

    void SetCoins(int amount)
    {
        _analytics.Gamestate.GameItems.SetItems([new() { Name = "coin", Amount = amount }]);
        Changed();
    }

    void Changed() => _analytics.Signals.Fire(new OnGamestateChangedSignal("battle/Finish"));
}
