using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;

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
        game.Do(() => game.Windows.DefaultClose());
        game.Run(1);
        Assert.Contains(game.Texts(), text => text.StartsWith("2d", StringComparison.Ordinal)); // its icon counts down

        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(Client.Contracts.Shop.ShopSceneParameters.Mode.SPECIAL_OFFERS));
        game.Until(() => game.Texts().Contains("Tansy's Basket"));
        game.Run(1);
        game.Click("Tansy's Basket");
        game.Run(2);
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "€4.99").Object);
        game.Run(1);
        game.Click("Cancel");
        game.Run(1);
        Assert.Contains("She brings the soup. You bring the spoon.", game.Texts()); // he may think again
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "€4.99").Object);
        game.Run(1);
        game.Click("Take it");
        game.Until(() => !game.Texts().Contains("Tansy's Basket"));
        Assert.Contains(state.HeroCollection.AllItems, hero => hero.CreatureConfigId == "tansy");
        Assert.DoesNotContain(state.ActiveCrmPromotions, promotion => promotion.Content is CrmContentSpecialOfferMessage);
    }
}
