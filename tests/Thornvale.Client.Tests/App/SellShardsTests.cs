using Thornvale.Client.Services.Summoning;

namespace Thornvale.Client.Tests.App;

public sealed class SellShardsTests
{
    [Fact]
    public void Pieces_are_sold_until_none_are_left()
    {
        using var game = new RunningGame(online: true);
        T Get<T>() where T : notnull => game.App.Get<T>();
        var (config, gamestate) = (Get<GameConfig>(), Get<Gamestate>());
        var hero = config.CreaturesConfig.GetCreatureConfig("nyx")!;
        game.OnServer(player => player.AddItem(s => s.ShardCollection, _ => new() { RelatedGameItem = "nyx", Amount = 5 }));
        gamestate.ShardCollection.SetItem(1, new() { RelatedGameItem = "nyx", Amount = 5 });
        var (coins, price) = (gamestate.GameItems.GetAmount("coin"), config.ShardsConversionFactorsConfig.Find(factor => factor.Rarity == hero.Rarity)!.Factor);

        var window = new SellShardsWindow(game.Windows, Get<ShardService>(), Get<ToastMessageCreator>(), Get<CurrencyPanel2>(), Get<AnalyticsManager>(), hero);
        bool? soldAll = null;
        async Task Ask() => soldAll = await window.Ask();
        game.Do(() => Ask().Forget());
        game.Run(1);
        game.Do(() => window.SelectedAmount.SetValue(3));
        game.Click("Sell");
        game.Until(() => window.AvailableAmount == 2);
        game.Run(.1);
        Assert.Equal((2, coins + 3 * price), (window.SelectedAmount.CurrentValue, gamestate.GameItems.GetAmount("coin")));

        game.Click("Sell");
        game.Until(() => soldAll != null);
        Assert.True(soldAll);
        Assert.Equal(coins + 5 * price, gamestate.GameItems.GetAmount("coin"));
    }
}
