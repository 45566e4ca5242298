using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Core.Net;

namespace Thornvale.Shop.Tests.Markets;

public sealed class MarketTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    int Has(string item) => State.GameItems.GetAmount(item);

    void Answer(string button)
    {
        _game.Run(.5);
        _game.Click(button);
        _game.Run(2);
    }

    [Fact]
    public void A_player_buys_goods_opens_a_shelf_and_asks_for_other_goods()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET", ("coin", 100_000), ("gold", 10_000));
        var offer = panel.Market.Slots[0];
        var (had, paid) = (Has(offer.ItemName), Has(offer.Cost.CurrencyItem));
        _game.Do(() => panel.Market.SlotClicked(offer).Forget());
        Answer("Buy");
        Assert.Equal((had + offer.Item.Amount, paid - offer.Cost.Cost), (Has(offer.ItemName), Has(offer.Cost.CurrencyItem)));
        Assert.Equal(MarketSlotState.SOLD, panel.Market.Slots[0].State);

        Assert.Equal([4], panel.Market.Slots.Where(slot => slot.UnlockCost != null).Select(slot => slot.Id));
        _game.Do(() => panel.Market.SlotClicked(panel.Market.Slots[4]).Forget());
        Answer("Buy");
        Assert.Equal((MarketSlotState.OPEN, MarketSlotState.CLOSED), (panel.Market.Slots[4].State, panel.Market.Slots[5].State));

        var gems = Has("gold");
        Assert.Contains("Free: 1", _game.Texts());
        Answer("Restock now");
        Assert.Equal((MarketSlotState.OPEN, gems), (panel.Market.Slots[0].State, Has("gold")));
        Answer("Restock now");
        Assert.Equal(gems - 20, Has("gold"));
    }

    [Fact]
    public void A_link_leads_to_each_market_with_its_currencies()
    {
        var panel = _game.EnterMarket("Market/ARENA_MARKET", ("coin", 0));
        Assert.Equal(MarketPanelTab.ARENA_MARKET, panel.CurrentTab);
        Assert.Equal([CurrencyType.GOLD, CurrencyType.ARENA_COIN], _game.App.Get<CurrencyPanel2>().VisibleCurrencies);
        Answer("Smithy");
        Assert.Equal(MarketPanelTab.CUSTOM_MARKET, panel.CurrentTab);
        Assert.Contains(CurrencyType.RARE_EQUIPMENT_CURRENCY, _game.App.Get<CurrencyPanel2>().VisibleCurrencies);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.DEFAULT));
        _game.Run(2);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(2);
        Assert.Equal(MarketPanelTab.CUSTOM_MARKET, panel.CurrentTab); // where he was before, not where the link led

        // Only what the shop sells can be bought by who doesn't have it yet: the shop is offered then.
        foreach (var slot in panel.Market.Slots.Where(slot => slot.Cost.CurrencyItem is "gold" or "rare_equipment_currency").DistinctBy(slot => slot.Cost.CurrencyItem).ToArray())
        {
            _game.Do(() => panel.Market.SlotClicked(slot).Forget());
            _game.Run(.5);
            Assert.Equal(slot.Cost.CurrencyItem == "gold", Assert.IsType<GenericContentWindow>(_game.Windows.TopModel).Option2!.Enabled);
            Answer("Cancel");
        }
    }

    [Fact]
    public void Whoever_leaves_while_the_help_is_open_goes_back_step_by_step()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET");
        var navigation = _game.App.Get<ApplicationNavigation>();
        foreach (var step in (Action[])[panel.Help.OpenWebHelp, () => navigation.OpenHeroes(), navigation.GoBack])
        {
            _game.Do(step);
            _game.Run(2);
        }
        Assert.Same(panel, _game.App.Get<RootSceneHelper>().GetActivePanel());
        _game.Do(navigation.GoBack);
        _game.Run(2);
        Assert.Equal(ApplicationFeatures.LOBBY, _game.App.Get<NavigationManager>().CurrentElementName);
    }

    [Fact]
    public void Who_comes_the_first_time_is_welcomed_at_the_market_that_he_asked_for()
    {
        var panel = _game.EnterMarket("Market/GUILD_MARKET", isNew: true);
        _game.Run(5);
        Assert.Contains(_game.Texts(), text => text.StartsWith("What the merchant did not pay for", StringComparison.Ordinal));
        Assert.Equal((MarketPanelTab.GUILD_MARKET, CurrencyType.GUILD_COIN), (panel.CurrentTab, _game.App.Get<CurrencyPanel2>().VisibleCurrencies[0]));
        _game.ClickAt(new(540, 900));
        _game.Run(1);
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("What the merchant did not pay for", StringComparison.Ordinal));
        Assert.True(State.OnBoardProgress.IsCompleted(ContentType.MARKET));
    }

    [Fact]
    public void An_offer_ends_with_the_goods_of_its_time()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET", ("coin", 100_000), ("gold", 10_000));
        _game.Do(() => panel.Market.SlotClicked(panel.Market.Slots[0]).Forget());
        _game.Run(1);
        var window = Assert.IsType<GenericContentWindow>(_game.Windows.TopModel);
        Assert.True(window.Option2!.Enabled);
        var reset = panel.Market.ResetTimestamp;
        _game.Server.GoToTomorrow();
        _game.Run(reset - _game.App.Get<IServerClock>().CurrentServerTime + 5);
        Assert.True(panel.Market.ResetTimestamp > reset);
        Assert.False(window.Option2!.Enabled);
        Assert.False(panel.Market.IsRefreshing);
    }

    [Fact]
    public void Who_comes_too_late_hears_it_and_pays_nothing()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET", ("coin", 100_000), ("gold", 10_000));
        _game.OnServer(player => player.ChangeItem(s => s.Markets, panel.Market.Kind.Id).Slots[0].ItemBought = true);
        var (coins, gems) = (Has("coin"), Has("gold"));
        var slot = _game.Shown<MarketSlotView>().First().Object;
        _game.Game.Input.Click(slot);
        _game.Run(.5);
        _game.Click("Buy");
        _game.Until(() => _game.App.Get<KivConnection>().Busy);
        _game.Game.Input.Click(slot.GetAllInChildren<ActionButton>().First().Object); // its price is no second button
        _game.Run(2);
        Assert.Contains("The market does not have this any more.", _game.Texts());
        Assert.DoesNotContain("Cancel", _game.Texts());
        Assert.Equal((coins, gems), (Has("coin"), Has("gold")));
    }

    [Fact]
    public void Purchases_wait_for_each_other()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET", ("coin", 100_000), ("gold", 10_000));
        List<GenericContentWindow> offers = [];
        foreach (var slot in panel.Market.Slots.Take(2).ToArray())
        {
            _game.Do(() => panel.Market.SlotClicked(slot).Forget());
            _game.Run(1);
            offers.Add(Assert.IsType<GenericContentWindow>(_game.Windows.TopModel));
        }
        offers.Reverse(); // the upper one first
        _game.Do(() => offers.ForEach(offer => offer.ConfirmAction(ConfirmWindow2.ActionType.OPTION_2)));
        _game.Run(3);
        Assert.Equal([MarketSlotState.SOLD, MarketSlotState.SOLD, MarketSlotState.OPEN], panel.Market.Slots.Take(3).Select(slot => slot.State));
    }

    [Fact]
    public void A_server_without_new_goods_is_asked_ever_less_often()
    {
        var panel = _game.EnterMarket("Market/PLAYER_MARKET");
        int asked = 0;
        panel.Market.ComponentRefreshed += () => asked++;
        State.Markets.GetItem(panel.Market.Kind.Id)!.ResetTimestamp = 1; // the server knows nothing of it, and so sends nothing else
        _game.Do(() => panel.SwitchTab(panel.CurrentTab));
        _game.Run(20);
        Assert.InRange(asked, 4, 6);
    }
}
