using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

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
        Tells("The shop is closed at the moment");
        store.SetState(StoreState.CONNECTING, []);
        Tells("The shop opens in a moment");
        store.SetState(StoreState.READY, []);
        Assert.True(shop.IsShopReady);
        store.SetState(StoreState.UNAVAILABLE, []);
        game.App.Get<Gamestate>().ActiveFeatures = [Features.SHOP_FORCE_AVAILABLE];
        Assert.True(shop.IsShopReady);
    }
}
