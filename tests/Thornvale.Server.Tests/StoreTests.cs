using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public sealed class StoreTests : IDisposable
{
    readonly TestPlayer _player = new();

    Gamestate State => _player.State;
    CommanderBoost Prime => State.Commander.VipBoost!;

    public void Dispose() => _player.Dispose();

    void Buy(string id) => _player.Ask<object>("store/Buy", new StoreBuyMessage.Request { ProductId = id });
    void End(string id) => _player.Ask<object>("store/EndSubscription", new StoreEndSubscriptionMessage.Request { ProductId = id });

    void Pass(int days)
    {
        _player.Time.Pass(TimeSpan.FromDays(days));
        _player.Request();
    }

    [Fact]
    public void The_store_sells_each_package_as_often_as_its_limit_says()
    {
        var gems = State.GameItems.GetAmount("gold");
        Buy("gems_1");
        Assert.Equal(gems + 10, State.GameItems.GetAmount("gold"));
        Assert.Throws<RequestRefused>(() => Buy("gems_1"));
        Assert.Throws<RequestRefused>(() => Buy("energy_refill")); // costs gems
        Pass(days: 1);
        Buy("gems_1");
    }

    [Fact]
    public void All_that_is_sold_for_money_has_a_price()
    {
        var (prices, config) = (_player.Ask<StoreGetProductsMessage.Response>("store/GetProducts", new { })!.Prices, _player.Request().Config);
        Assert.Equal(prices.Keys.Order(),
            config.PackagesConfig.Select(package => package.Id).Concat(config.SubscriptionsConfig.SelectMany(offer => (string[])[offer.Id, offer.TrialId]))
            .Concat(_player.State.ActiveCrmPromotions.GetPackages().OfType<InAppPurchasePackage>().Select(package => package.Id)).Order());
    }

    [Fact]
    public void A_subscription_goes_on_until_the_player_ends_it_and_its_days_are_over()
    {
        _player.Request();
        Assert.Equal((false, 20, 100), (Prime.Active, Prime.AdditionalHeroSlotsBonus, State.GetHeroCapacity(0))); // tells what he would have
        Buy("prime_gold_trial");
        Assert.Equal((true, 120, 20, 100), (Prime.Active, State.GetHeroCapacity(0), State.GetHeroCapacity(1), State.HeroCollection.StorageCapacity[0]));
        Assert.Throws<RequestRefused>(() => Buy("prime_gold"));
        Pass(days: 7 + 70);
        Assert.True(Prime.Active);
        Assert.Equal((2, 25), (State.GameItems.GetAmount("market_refresh"), State.GameItems.GetAmount("speedbattle_ticket")));

        End("prime_gold_trial");
        Pass(days: 19);
        Assert.Equal((true, SubscriptionStatus.CANCELLED), (Prime.Active, State.Subscriptions.GetStatus("prime_gold_trial")));
        Pass(days: 1);
        Assert.Equal((false, 20, SubscriptionStatus.EXPIRED), (Prime.Active, Prime.AdditionalHeroSlotsBonus, State.Subscriptions.GetStatus("prime_gold_trial")));
        Assert.Throws<RequestRefused>(() => End("prime_gold_trial"));
        Assert.Throws<RequestRefused>(() => Buy("prime_silver_trial")); // only the first one is a present
    }

    [Fact]
    public void A_better_subscription_takes_the_place_of_the_first_and_no_day_is_lost()
    {
        _player.Get<Prizes>().Give(_player.Request(), [new() { Name = "boost_prime_1", Amount = 1 }]);
        Buy("prime_silver");
        Assert.Equal((10, 0), (Prime.SoftCurrencyBonusPercent, Prime.AdditionalHeroSlotsBonus));
        Buy("prime_gold");
        Assert.Equal((SubscriptionStatus.EXPIRED, "prime_gold", 20),
            (State.Subscriptions.GetStatus("prime_silver"), State.Subscriptions.GetUpgradeableSubscriptionId(), Prime.AdditionalHeroSlotsBonus));
        Assert.Throws<RequestRefused>(() => Buy("prime_silver"));
        State.Subscriptions.GetItem("prime_silver")!.ExpireTimestamp = Prime.Time; // as older servers left it
        _player.Request();
        Assert.Equal("prime_gold", State.Subscriptions.GetUpgradeableSubscriptionId());
        Assert.Equal(7 + 30 + 30, (Prime.Time - _player.Get<GameClock>().Now) / TimeSpan.FromDays(1).TotalSeconds);
    }

    [Fact]
    public void Play_money_lasts_for_a_month_and_what_it_can_not_renew_ends()
    {
        Pass(days: 5);
        Buy("prime_gold");
        Assert.Throws<RequestRefused>(() => Buy("gems_4"));
        Pass(days: 27);
        Buy("gems_6");
        Assert.Throws<RequestRefused>(() => Buy("gems_1"));
        Pass(days: 3);
        Assert.Equal((false, SubscriptionStatus.EXPIRED, 1), (Prime.Active, State.Subscriptions.GetStatus("prime_gold"),
            State.NotificationCollection.GetNotifications<SubscriptionProblemNotificationDetails>().Count()));
    }

    [Fact]
    public void Days_of_prime_add_up_to_a_limit()
    {
        for (var i = 0; i < 3; i++) Buy("boost_prime_2");
        Assert.Equal(30, (Prime.Time - _player.Get<GameClock>().Now) / TimeSpan.FromDays(1).TotalSeconds);
        Pass(days: 30);
        Assert.False(Prime.Active);
    }
}
