using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Scrolls;
using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>The pieces of scrolls that the player has, or can find.</summary>
public sealed class ScrollShardsListTab(Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts, ShardService shards, AltarItems items,
    ChancesWindows chances, WishlistItem wish, InGameNotificationsService notifications, ActiveFeaturesService features, Gamestate gamestate, SignalBus signals)
    : ScrollListTab(feature, scrolls, boosts, chances, wish, signals,
        new ListNews<ScrollShardNotificationDetails>(notifications, gamestate, news => news.ScrollShardsId))
{
    public override AltarPageIndex Page => AltarPageIndex.SHARDS;
    public override string Label => "altar.tab.scroll_shards";
    public override string Name => "scroll_shards";
    public override bool IsVisible => features.IsFeatureActive(Features.COLOR_SCROLLS);

    public override IEnumerable<ScrollItem> List() => shards.GetShards(Scrolls.GetVisibleScrollShards()).Select(shard => Describe(items.Shards(shard.ItemId)));
}
