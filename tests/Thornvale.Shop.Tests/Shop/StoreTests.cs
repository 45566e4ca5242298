using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Shop;
using Thornvale.Server.Players;
using Thornvale.Server.Trade;

namespace Thornvale.Shop.Tests.Shop;

public class StoreTests
{
    [Fact]
    public void The_shop_opens_with_the_store_or_when_the_server_says_so_and_tells_why_not()
    {
        using var game = new RunningGame();
        var (shop, store) = (game.App.Get<IShopStateIndicator>(), game.App.Get<PurchaseService>());
        void Tells(string words)
        {
            game.Do(shop.ShowNonReadyState);
            game.Run(.5);
            Assert.Contains(words, game.Texts());
            game.Run(5);
        }
        Assert.False(shop.IsShopReady);
        Tells("The shop is closed at the moment.");
        store.SetState(StoreState.CONNECTING, new());
        Tells("The shop opens in a moment.");
        store.SetState(StoreState.READY, new());
        Assert.True(shop.IsShopReady);
        store.SetState(StoreState.UNAVAILABLE, new());
        game.App.Get<Gamestate>().ActiveFeatures = [Features.SHOP_FORCE_AVAILABLE];
        Assert.True(shop.IsShopReady);
    }

    [Fact]
    public void The_store_asks_before_it_sells_and_tells_when_it_can_not()
    {
        using var game = new RunningGame(online: true);
        var (state, packages) = (game.App.Get<Gamestate>(), game.App.Get<BuyPackageService>());
        var layer = game.Root.GetAllInChildren<ExclusivePanelManager>(includeInactive: true).First(panels => panels.PresenterMap.Draws(new ProcessingPanel()));
        var gems = state.GameItems.GetAmount("gold");
        Result<bool> Buy(string answer, string left = "€10.00")
        {
            Result<bool>? outcome = null;
            async Task Purchase() => outcome = await packages.ExternalBuyAction("gems_1", "test", "", "");
            game.Do(() => Purchase().Forget());
            game.Run(1);
            Assert.Contains($"This costs €0.99 of your play money. You have {left} left this month.", game.Texts());
            game.Click(answer);
            game.Until(() => outcome != null);
            game.Run(1);
            Assert.Null(layer.ActivePanel); // the player has his hands back
            return outcome!;
        }
        Assert.Equal((true, false), (Buy("Cancel") is { Success: true } no && !no.Data, state.GameItems.GetAmount("gold") > gems));
        Assert.True(Buy("Take it").Data);
        Assert.Equal(gems + 10, state.GameItems.GetAmount("gold"));
        Assert.Equal((1, 1), (packages.GetPackageInfo("gems_1")!.DayLimit, packages.GetPackageInfo("gems_1")!.AlreadyBought));
        Assert.False(Buy("Take it", "€9.01").Success); // sold out for today
        Result<bool>? dear = null;
        async Task BuyDear() => dear = await packages.ExternalBuyAction("gems_6", "test", "", "");
        game.Do(() => BuyDear().Forget());
        game.Run(1);
        Assert.Contains("This costs €9.99, and you have only €9.01 of play money left. Next month there is more.", game.Texts());
        game.Click("OK");
        game.Until(() => dear is { Success: true, Data: false });
    }

    [Fact]
    public void Who_stays_for_days_sees_what_a_subscription_has_taken_and_what_the_next_month_brings()
    {
        using var game = new RunningGame(online: true);
        var store = game.App.Get<PurchaseService>();
        game.Until(() => store.State == StoreState.READY);
        game.OnServer(player => game.Server.Get<PlayMoney>().Pay(player, 4));
        game.Game.Loop.Run(game.Server.GoToTomorrow);
        game.Until(() => store.Purse == "€6.00");
        for (var day = 0; day < 30; day++) game.Game.Loop.Run(game.Server.GoToTomorrow);
        game.Until(() => store.Purse == "€10.00");
    }

    [Fact]
    public void Who_loses_the_server_while_he_pays_can_move_again_when_it_is_back()
    {
        using var game = new RunningGame(online: true);
        var navigation = game.App.Get<ApplicationNavigation>();
        game.Run(1);
        game.Do(() => game.App.Get<PurchaseService>().Buy("gems_1").Forget());
        game.Run(1);
        game.WithoutServer(() =>
        {
            game.Click("Take it");
            game.Until(() => game.Texts().Contains("Try again"));
            Assert.False(navigation.GoBackEnabled);
        });
        game.Click("Try again");
        game.Until(() => navigation.GoBackEnabled);
        game.Run(1);
        Assert.DoesNotContain("One moment", game.Texts());
        Assert.All(game.TakeErrors(), error => Assert.Contains("exceed limit", error)); // it has looked for the server
    }

    [Fact]
    public void A_patron_begins_with_a_present_ends_his_subscription_and_keeps_it_for_its_days()
    {
        using var game = new RunningGame(online: true);
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS));
        game.Until(() => game.Texts().Contains("Golden Patron"));
        game.Run(1);
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue.StartsWith("Free week")).Object);
        game.Run(1);
        game.Click("Take it");
        game.Until(() => game.App.Get<Gamestate>().Commander.VipBoost!.Active);
        game.Run(1);
        Assert.Contains("You have a better seat. Come back when that ends.", game.Texts());
        game.Click("Your subscription");
        game.Run(1);
        Assert.Contains(game.Texts(), text => text.StartsWith("The next month begins in 6d", StringComparison.Ordinal));
        game.Click("End it");
        game.Until(() => game.Texts().Any(text => text.StartsWith("Ends in", StringComparison.Ordinal)));
        Assert.True(game.App.Get<Gamestate>().Commander.VipBoost!.Active);
    }

    [Fact]
    public void Where_the_server_says_so_prime_is_sold_by_days_up_to_a_limit()
    {
        using var game = new RunningGame(online: true);
        var state = game.App.Get<Gamestate>();
        state.ActiveFeatures = [.. state.ActiveFeatures, Features.PRIME_BOOST];
        state.Commander.VipBoost = new() { Active = true, Time = (int)game.App.Get<IServerClock>().CurrentServerTime + 20 * 24 * 60 * 60 };
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS));
        game.Until(() => game.Texts().Contains("Patron for 7 days"));
        game.Run(1);
        Assert.Contains("Works for another 19d 23h", game.Texts());
        game.Click("€2.99"); // 14 more would be too many
        game.Run(.5);
        Assert.Contains("You can be a patron for 30 days ahead at most.", game.Texts());
        game.Click("€1.99");
        game.Run(1);
        Assert.Contains("Take it", game.Texts());
    }

    [Fact]
    public void Who_could_not_pay_for_his_subscription_is_told_and_led_to_the_seats()
    {
        using var game = new RunningGame(online: true);
        game.OnServer(player => player.Notify(new SubscriptionProblemNotificationDetails { Type = NotificationType.SUBSCRIPTION_PROBLEM, ProductId = "prime_gold" }));
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.HARD_CURRENCY));
        game.HearNews();
        game.Until(() => game.Texts().Contains("The till is confused"));
        game.Run(1);
        game.Click("To the seats");
        game.Until(() => game.Texts().Contains("Golden Patron"));
    }
}
