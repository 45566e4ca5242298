using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Shards;
using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>The scrolls that the player has or can buy, and below them their pieces as long as those have no tab of their own.</summary>
public sealed class ScrollsListTab(Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts, AltarItems items, ScrollShardsListTab shards,
    ChancesWindows chances, WishlistItem wish, InGameNotificationsService notifications, Gamestate gamestate, SignalBus signals)
    : ScrollListTab(feature, scrolls, boosts, chances, wish, signals, new ListNews<LootboxNotificationDetails>(notifications, gamestate, news => news.ScrollId))
{
    public override AltarPageIndex Page => AltarPageIndex.SCROLLS;
    public override string Label => "altar.tab.scrolls";
    public override string Name => "scrolls";

    public override IEnumerable<ScrollItem> List() =>
        Scrolls.GetVisibleScrolls().Select(id => Describe(items.Scroll(id))).Concat(shards.IsVisible ? [] : shards.List());

    /// <summary>Whoever looks at the list sees the pieces, too.</summary>
    public override void Selected()
    {
        if (!shards.IsVisible)
        {
            shards.Selected();
            DisposeOnDeselect(new GenericDisposable(shards.Deselected));
        }
        base.Selected();
    }
}
