using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Tests.Offers;

public class BonusTests
{
    [Fact]
    public void The_first_purchase_brings_its_bonus_shows_it_once_and_ends_it()
    {
        using var game = new RunningGame(online: true);
        var state = game.App.Get<Gamestate>();
        bool HasBonus() => state.ActiveCrmPromotions.Exists(promotion => promotion.Content is FirstPurchaseOfferContent);
        game.Until(HasBonus);
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.DEFAULT));
        game.Until(() => game.Texts().Contains("First buy"));
        game.Run(1);
        game.Game.Input.Click(game.Shown<Text>().Last(text => text.PlainValue == "First buy").Object);
        game.Until(() => game.Texts().Contains("Robin Comes Along"));
        game.Run(2);
        game.Click("To the shop");
        game.Run(2);
        Assert.Null(game.Windows.TopModel);

        game.Do(() => game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.DEFAULT));
        game.Run(1);
        game.Click("€0.99");
        game.Run(1);
        game.Click("Take it");
        game.Until(() => game.Windows.TopModel is FirstPurchaseWindow { IsClaimed: true });
        Assert.Contains(state.HeroCollection.AllItems, hero => hero.CreatureConfigId == "robin-thistle");
        game.Run(2);
        Assert.Contains("They are yours now", game.Texts());
        game.Click("Thank you!");
        game.Until(() => !HasBonus());
        game.Run(3);
        Assert.Null(game.Windows.TopModel);
    }
}
