using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Net;
using Thornvale.Shop.Shop;
using Thornvale.Shop.Shop.Gallery;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Rows;

namespace Thornvale.Shop.Tests.Shop;

public sealed class ShopTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    int Owned(string item) => _game.App.Get<Gamestate>().GameItems.GetAmount(item);

    void Open(ShopSceneParameters.Mode mode, string sign)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenShop(mode));
        _game.Until(() => _game.Texts().Contains(sign));
        _game.Run(1);
    }

    /// <summary>A window lies over words that are the same.</summary>
    void ClickAbove(string words) => _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == words).Object);

    [Fact]
    public void A_new_player_comes_by_the_plus_takes_the_free_scroll_buys_coins_and_goes_back()
    {
        var (scrolls, coins, gems) = (Owned("scroll_bronze"), Owned("coin"), Owned("gold"));
        _game.Do(() => _game.App.Get<CurrencyPanel2>().PlusButtonClicked(CurrencyType.GOLD).Forget());
        _game.Until(() => _game.Texts().Contains("Pile of Coins"));
        _game.Run(1);
        _game.Click("Packs");
        _game.Run(1);
        _game.Game.Input.Click(_game.Shown<Text>().Where(text => text.PlainValue == "Take").MaxBy(text => text.Rect.Position.Y)!.Object); // the first one
        _game.Until(() => Owned("scroll_bronze") == scrolls + 1);
        _game.Run(.5);
        Assert.Contains("Taken today: 1 of 1", _game.Texts());
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Run(2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(2);
        Assert.Contains("Taken today: 1 of 1", _game.Texts()); // where he was before, not where the plus had led

        Open(ShopSceneParameters.Mode.SOFT_CURRENCY, "Pile of Coins");
        _game.Click("Pile of Coins");
        _game.Run(1);
        Assert.Contains("Buy this?", _game.Texts());
        ClickAbove("50");
        _game.Until(() => Owned("coin") == coins + 5000);
        Assert.Equal(gems - 50, Owned("gold"));

        _game.Run(1);
        _game.Click("Back");
        _game.Run(.2);
        _game.Click("Shop"); // which is in the same place: a double click leads no further
        _game.Run(2);
        Assert.Contains("Campaign", _game.Texts());
    }

    [Fact]
    public void The_free_scroll_is_back_in_the_morning()
    {
        var scrolls = Owned("scroll_bronze");
        Open(ShopSceneParameters.Mode.FREE_SCROLLS, "Take");
        _game.Click("Take");
        _game.Until(() => Owned("scroll_bronze") == scrolls + 1);
        _game.Run(1);
        Assert.Contains(_game.Texts(), text => text.StartsWith("Back in ", StringComparison.Ordinal));
        _game.Click("Taken");
        _game.Run(1);
        Assert.Equal(scrolls + 1, Owned("scroll_bronze"));

        _game.Server.GoToTomorrow();
        _game.Until(() => _game.Texts().Contains("Taken today: 0 of 1"), limit: 100_000);
        _game.Click("Take");
        _game.Until(() => Owned("scroll_bronze") == scrolls + 2);
    }

    [Fact]
    public void Who_lacks_gems_is_led_to_those_that_are_sold()
    {
        Open(ShopSceneParameters.Mode.PLATINUM_SCROLL, "Platinum Scroll");
        foreach (var words in (string[])["Platinum Scroll", "900", "To the shop"])
        {
            ClickAbove(words);
            _game.Run(1);
        }
        Assert.Contains("Chest of Gems", _game.Texts());
        Assert.Contains("€9.99", _game.Texts());
    }

    [Fact]
    public void What_costs_money_waits_for_its_price()
    {
        var store = _game.App.Get<PurchaseService>();
        _game.Until(() => store.State == StoreState.READY);
        _game.Do(() => store.SetState(StoreState.CONNECTING, new()));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HandleDeepLink("app-qx://open/Shop/SUBSCRIPTIONS").Forget());
        _game.Run(2);
        _game.Do(() => _game.App.Get<SignalBus>().Fire(new OnNewDaySignal())); // the store tells its prices
        _game.Until(() => _game.Texts().Contains("Golden Patron"));
    }

    [Fact]
    public void The_golden_ticket_comes_before_the_player_can_leave()
    {
        Open(ShopSceneParameters.Mode.SPECIAL_OFFERS, "Golden ticket");
        _game.Click("Golden ticket");
        _game.Click("Back"); // too late
        _game.Run(2);
        Assert.Equal(ApplicationFeatures.SHOP, _game.App.Get<NavigationManager>().CurrentElementName);
        Assert.IsType<BattlePassPurchaseWindow>(_game.Windows.TopModel);
    }

    [Fact]
    public void A_lesson_is_bought_in_the_colour_that_was_chosen()
    {
        _game.OnServer(player => player.Change(s => s.GameItems).Add("gold", 100));
        _game.Do(() => _game.App.Get<Gamestate>().GameItems.Add("gold", 100));
        Open(ShopSceneParameters.Mode.DEFAULT, "A Few Gems");
        _game.Click("Potions");
        _game.Run(1);
        _game.Click("Flask of Wisdom");
        _game.Run(1);
        _game.Game.Input.Click(_game.Shown<SelectColorButton>().ElementAt(2).Object);
        _game.Run(.5);
        Assert.Contains("For heroes who never mind the rain.\nYours for 150 gems.", _game.Texts());
        ClickAbove("150");
        _game.Until(() => Owned("exp_blue_medium") == 1);
    }

    [Fact]
    public void A_change_draws_only_offers_that_are_different()
    {
        Open(ShopSceneParameters.Mode.FREE_SCROLLS, "Take");
        var shop = _game.App.Get<ShopPanel>();
        var before = shop.Items;
        _game.Click("Take");
        _game.Until(() => _game.Texts().Contains("Taken today: 1 of 1"));
        Assert.Equal(["free_bronze_scroll"], before.Zip(shop.Items).Where(pair => !pair.First.Equals(pair.Second)).Select(pair => pair.Second.Key));
    }

    [Fact]
    public void A_gallery_slides_on_but_not_under_the_pointer()
    {
        _game.App.Get<GameConfig>().MarketPackagesConfig.FindAll(package => package.Section == "scrolls").ForEach(package => package.Section = "gallery");
        Open(ShopSceneParameters.Mode.FREE_SCROLLS, "Take");
        string[] Titles() => [.. _game.Shown<OneItemShopOfferPresenter>().OrderBy(card => card.Rect.AnchoredPosition.X).Take(2)
            .Select(card => card.Object.GetAllInChildren<Text>().First().PlainValue)];
        var first = Titles();
        _game.Run(3);
        Assert.Equal(first[1], Titles()[0]);
        var second = Titles();
        _game.ClickAt(_game.Shown<ShopSectionGalleryPresenter>().Single().Rect.ToWorld(default));
        _game.Run(4);
        Assert.Equal(second, Titles());
    }

    [Fact]
    public void A_purchase_that_loses_its_connection_is_paid_once()
    {
        var (coins, gems) = (Owned("coin"), Owned("gold"));
        Open(ShopSceneParameters.Mode.SOFT_CURRENCY, "Pile of Coins");
        _game.Click("Pile of Coins");
        _game.Run(1);
        _game.Do(() =>
        {
            ClickAbove("50");
            _game.App.Get<KivConnection>().DebugDisconnect();
        });
        _game.Until(() => Owned("coin") > coins, limit: 120);
        _game.Run(20);
        Assert.Equal((coins + 5000, gems - 50), (Owned("coin"), Owned("gold")));
        Assert.Contains("Pile of Coins", _game.Texts());
    }

    [Fact]
    public void A_shop_that_is_switched_off_still_sells_energy()
    {
        _game.App.Get<Gamestate>().ActiveFeatures = [Features.DISABLE_SHOP, Features.SHOP_FORCE_AVAILABLE];
        Open(ShopSceneParameters.Mode.SOFT_CURRENCY, "Energy");
        Assert.DoesNotContain("Bank", _game.Texts());
    }
}
