using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>What can be done with pieces beside putting them together.</summary>
public sealed class ShardActions(ShardService shards, WindowStack windowStack, ToastManager2 toasts, ToastMessageCreator prizeToasts, CurrencyPanel2 currencies,
    ActiveFeaturesService features, AnalyticsManager analytics, IServerClock clock, GameConfig config)
{
    /// <summary>Pieces of heroes are; those of scrolls nobody wants.</summary>
    public bool AreSold(string id) => features.IsFeatureActive(Features.SELL_SHARDS) && config.CreaturesConfig.GetCreatureConfig(id) != null;

    public Task Sell(string heroId) =>
        new SellShardsWindow(windowStack, shards, prizeToasts, currencies, analytics, config.CreaturesConfig.GetCreatureConfig(heroId)!).Ask();

    /// <summary>They are too few, or too old.</summary>
    public void TellWhatIsMissing(string id) => toasts.Show(new Toast
    {
        Description = shards.GetShardConfig(id)?.IsAvailable(clock.CurrentServerTime) == true ? "toast.not_enough_shard" : "toast.shard_out_of_time",
    });
}
