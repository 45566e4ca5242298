using Thornvale.Client.Services.Shop;

namespace Thornvale.Client.Tests.App;

public sealed class RefillTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly Gamestate _gamestate;

    public RefillTests()
    {
        _gamestate = _game.App.Get<Gamestate>();
        _game.App.Get<GameConfig>().MarketPackagesConfig.Add(new()
        {
            Id = "energy_refill", Items = [new() { Name = "default_energy", Amount = 60 }], Cost = 50, CurrencyItem = "gold",
        });
    }

    public void Dispose()
    {
        _game.TakeErrors(); // the names of items come from the server
        _game.Dispose();
    }

    [Fact]
    public void Whose_gems_go_while_he_thinks_is_shown_to_the_shop_and_charged_nothing()
    {
        _game.App.Get<PurchaseService>().SetState(StoreState.READY, new() { Prices = { ["gems"] = 1 } });
        _game.App.Get<GameConfig>().PackagesConfig.Add(new() { Id = "gems", Items = [new() { Name = "gold", Amount = 10 }] });
        _gamestate.GameItems.SetItems([new() { Name = "gold", Amount = 50 }]);
        _game.Do(() => _game.App.Get<EnergyRefillPurchaseHelper>().ShowEnergyRefillAsync(ShopEvents.EnergyBuySource.Battle).Forget());
        _game.Run(.5);
        _gamestate.GameItems.SetItems([new() { Name = "gold", Amount = 49 }]);
        _game.Click("50");
        _game.Run(1);
        Assert.Contains("Missing: 1", _game.Texts());
        _game.Click("To the shop");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.SHOP);
        Assert.Equal(49, _gamestate.GameItems.GetAmount("gold"));
    }
}
