using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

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

    [Fact]
    public void A_new_player_comes_by_the_plus_takes_the_free_scroll_buys_coins_and_goes_back()
    {
        var (scrolls, coins, gems) = (Owned("scroll_bronze"), Owned("coin"), Owned("gold"));
        _game.Do(() => _game.App.Get<CurrencyPanel2>().PlusButtonClicked(CurrencyType.GOLD).Forget());
        _game.Until(() => _game.Texts().Contains("Pile of Coins"));
        _game.Run(1);
        _game.Click("Packs");
        _game.Run(1);
        _game.Click("Take");
        _game.Until(() => Owned("scroll_bronze") == scrolls + 1);
        _game.Run(.5);
        Assert.Contains("1 of 1 today", _game.Texts());

        _game.Click("Bank");
        _game.Run(1);
        _game.Click("Pile of Coins");
        _game.Run(1);
        Assert.Contains("Buy this?", _game.Texts());
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "50").Object);
        _game.Until(() => Owned("coin") == coins + 5000);
        Assert.Equal(gems - 50, Owned("gold"));

        _game.Run(1);
        _game.Click("Back");
        _game.Run(2);
        Assert.Contains("Campaign", _game.Texts());
    }
}
