using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Offers;
using Thornvale.Server.World;
using Thornvale.Shop.Offers;
using Thornvale.Shop.Offers.Paths;
using Thornvale.Shop.Offers.Sets;
using Thornvale.Shop.Shop.Categories;

namespace Thornvale.Shop.Tests.Shop;

public class OfferTests
{
    [Fact]
    public void A_newcomers_first_offer_pops_up_has_an_icon_and_a_row_is_bought_and_gone()
    {
        using var game = new RunningGame(online: true);
        var state = game.App.Get<Gamestate>();
        void Hear() => game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        game.OnServer(player => player.Change(s => s.Commander).Level = 3);
        Hear();
        game.Until(() => game.Texts().Contains("Tansy's Basket"));
        game.Run(2);
        Assert.Contains("0 of 1", game.Texts());
        game.ClickAt(new(540, 960)); // who is she?
        game.Run(1);
        Assert.Contains("Meet the heroes", game.Texts());
        game.Do(() => game.Windows.DefaultClose());
        game.Run(1);
        game.Do(() => game.Windows.DefaultClose());
        game.Run(1);
        game.Until(() => game.Texts().Any(text => text.StartsWith("2d", StringComparison.Ordinal))); // its icon counts down when it has its turn

        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(Client.Contracts.Shop.ShopSceneParameters.Mode.SPECIAL_OFFERS));
        game.Until(() => game.Texts().Contains("Tansy's Basket"));
        game.Run(1);
        game.Click("Tansy's Basket");
        game.Run(2);
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "€4.99").Object);
        game.Game.Input.Click(game.Shown<SignButton>().Last().Object); // too late to leave: he is about to be asked
        game.Run(1);
        game.Click("Cancel");
        game.Run(1);
        Assert.Contains("She brings the soup. You bring the spoon.", game.Texts()); // he may think again
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "€4.99").Object);
        game.Run(1);
        game.Click("Take it");
        game.Until(() => !game.Texts().Contains("Tansy's Basket"));
        game.Until(() => game.Texts().Any(text => text.StartsWith("You have got", StringComparison.Ordinal)), limit: 5);
        Assert.Contains(state.HeroCollection.AllItems, hero => hero.CreatureConfigId == "tansy");
        Assert.DoesNotContain(state.ActiveCrmPromotions, promotion => promotion.PromotionSeriesId == "starter_pack");
    }

    [Fact]
    public void Every_offer_of_the_year_has_its_row_and_its_window()
    {
        using var game = new RunningGame();
        var (state, offers, store) = (game.App.Get<Gamestate>(), game.App.Get<ShopWindowHelper>(), game.App.Get<PurchaseService>());
        var world = SampleWorld.Load().Content.Offers;
        Assert.Empty(game.App.Get<IEnumerable<OfferKind>>().Except(world.Values.Select(plan => offers.Find(plan.Promotion.Content)))); // each kind has its time
        var plans = world.Where(plan => plan.Value.HasRow).ToDictionary();
        state.ActiveCrmPromotions = [.. plans.Values.Select((plan, index) =>
        {
            plan.Promotion.PromotionId = index + 1;
            return plan.Promotion;
        })];
        store.SetState(StoreState.READY, new() { Prices = plans.Values.SelectMany(plan => plan.Prices).ToDictionary() });
        Assert.Equal(plans.Keys.Order(),
            game.App.Get<ShopCommonModel>().GetSections(ShopItemCategory.SPECIAL).OfType<ShopSpecialOfferItem>().Select(row => row.Promotion.PromotionSeriesId).Order());
        foreach (var promotion in state.ActiveCrmPromotions)
        {
            game.Do(() => offers.Show(promotion, ShopEvents.ShopBuySource.Main).Forget());
            game.Run(1.5);
            Assert.True(game.Windows.TopModel is OfferWindow, promotion.PromotionSeriesId);
            game.Do(game.Windows.DefaultClose);
            game.Run(.5);
        }
    }

    [Fact]
    public void An_offer_that_ends_takes_its_window_along_and_leaves_the_one_above()
    {
        using var game = new RunningGame(online: true);
        game.OnServer(player => player.Change(s => s.Commander).Level = 3);
        void Hear() => game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        Hear();
        game.Until(() => game.Texts().Contains("Tansy's Basket"));
        game.Run(1);
        game.Do(() => game.Windows.Push(new SetSelectionWindow(game.Windows, ["oak"], "")).Forget());
        game.Run(1);
        game.OnServer(player => player.EndOffer(player.State.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == "starter_pack")!.PromotionId));
        Hear();
        game.Until(() => !game.Texts().Contains("Tansy's Basket"));
        game.Run(1);
        Assert.IsType<SetSelectionWindow>(game.Windows.TopModel);
    }

    [Fact]
    public void An_offer_that_is_open_twice_is_bought_once()
    {
        using var game = new RunningGame(online: true);
        var state = game.App.Get<Gamestate>();
        game.OnServer(player => player.Change(s => s.Commander).Level = 3);
        game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        game.Until(() => game.Texts().Contains("Tansy's Basket"));
        game.Run(1);
        var offer = state.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId == "starter_pack")!;
        game.Do(() => game.App.Get<ShopWindowHelper>().Show(offer, ShopEvents.ShopBuySource.Main).Forget());
        game.Run(1);
        var gems = state.GameItems.GetAmount("gold");
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "€4.99").Object);
        game.Run(1);
        game.Click("Take it");
        game.Until(() => !game.Texts().Contains("Tansy's Basket")); // the other window is gone, too
        game.Run(1);
        Assert.Equal(gems + 150, state.GameItems.GetAmount("gold"));
    }

    [Fact]
    public void What_waits_to_pop_up_at_home_lets_the_player_leave()
    {
        using var game = new RunningGame(online: true);
        void Hear() => game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        var other = new SetSelectionWindow(game.Windows, ["oak"], "");
        game.Do(() => game.Windows.Push(other).Forget());
        game.Run(1);
        game.OnServer(player => player.Change(s => s.Commander).Level = 3);
        Hear();
        game.Run(2);
        game.Do(other.Close);
        game.Run(1);
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(Client.Contracts.Shop.ShopSceneParameters.Mode.SPECIAL_OFFERS));
        game.Run(3);
        Assert.Null(game.Windows.TopModel);
    }

    [Fact]
    public void The_shop_shows_the_set_that_was_chosen_in_the_window()
    {
        using var game = new RunningGame(online: true);
        game.Run(1); // the store has told its prices
        var (state, offer) = (game.App.Get<Gamestate>(), SampleWorld.Load().Content.Offers["weekend_set"].Promotion);
        offer.PromotionId = 900;
        game.OnServer(player => player.Change(s => s.ActiveCrmPromotions).Add(offer));
        game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        game.Until(() => state.ActiveCrmPromotions.GetCrmPromotionById(900) != null);
        game.Run(1); // and those of the new offer
        game.Do(() => game.App.Get<PurchaseService>().SetState(StoreState.READY, new() { CurrencySign = "€", Prices = new() { ["weekend_set"] = 1 } }));
        var shop = game.App.Get<ShopCommonModel>();
        ShopSpecialOfferItem Row() => shop.GetSections(ShopItemCategory.SPECIAL).OfType<ShopSpecialOfferItem>().Single(row => row.Promotion.PromotionId == 900);
        var before = Row();
        game.Do(() => before.OnBuy(before).Forget());
        game.Run(1);
        game.Click("Choose a set");
        game.Run(1);
        game.Click("Oakheart");
        game.Click("This one");
        game.Until(() => !before.Equals(Row()));
        game.Run(1);
        Assert.Contains("Oakheart", game.Texts());
    }

    [Fact]
    public void A_path_gives_a_step_at_a_time_however_often_one_clicks()
    {
        using var game = new RunningGame(online: true);
        var (state, path) = (game.App.Get<Gamestate>(), SampleWorld.Load().Content.Offers["garden_path"].Promotion);
        path.PromotionId = 900;
        game.OnServer(player => player.Change(s => s.ActiveCrmPromotions).Add(path));
        game.Do(() => game.App.Get<GetGamestateMessage>().Send(_ => { }));
        game.Until(() => state.ActiveCrmPromotions.GetCrmPromotionById(900) != null);
        game.Do(() => game.App.Get<ShopWindowHelper>().Show(state.ActiveCrmPromotions.GetCrmPromotionById(900)!, ShopEvents.ShopBuySource.Main).Forget());
        game.Run(1);
        game.Do(() => game.App.Get<PurchaseService>().SetState(StoreState.READY, new() { CurrencySign = "€", Prices = new() { ["garden_step_3"] = 1 } }));
        Assert.Contains("€1.00", game.Texts()); // the prices may come later than the offer
        var coins = state.GameItems.GetAmount("coin");
        for (var click = 0; click < 2; click++) game.Click("Take");
        game.Until(() => state.ActiveCrmPromotions.GetCrmPromotionById(900)!.GetNextStep() == 1);
        game.Run(5);
        Assert.Equal((coins + 300, 1), (state.GameItems.GetAmount("coin"), state.ActiveCrmPromotions.GetCrmPromotionById(900)!.GetNextStep()));
        game.Do(() => ((PathWindow)game.Windows.TopModel!).Take(((PathWindow)game.Windows.TopModel).Steps.Last()).Forget());
        game.Run(.5);
        Assert.Contains("One step at a time", game.Texts());
    }
}
