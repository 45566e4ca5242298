using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class ShardSamples
{
    public static SellShardsWindow SellShardsWindow(WindowStack windows, ShardService shards, ToastMessageCreator toasts, CurrencyPanel2 currencyPanel,
        AnalyticsManager analytics, Gamestate gamestate, GameConfig config)
    {
        GallerySamples.Heroes(config);
        if (config.ShardsConversionFactorsConfig.Count == 0) config.ShardsConversionFactorsConfig.Add(new() { Rarity = CreatureRarity.EPIC, Currency = "coin", Factor = 500 });
        gamestate.ShardCollection.SetItem(1, new() { RelatedGameItem = "nyx", Amount = 34 });
        return new(windows, shards, toasts, currencyPanel, analytics, config.CreaturesConfig.GetCreatureConfig("nyx")!);
    }
}
