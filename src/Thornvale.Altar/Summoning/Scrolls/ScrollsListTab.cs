using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Summoning;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>The scrolls that the player has or can buy.</summary>
public sealed class ScrollsListTab(Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts, AltarItems items, ChancesWindows chances, WishlistItem wish,
    InGameNotificationsService notifications, Gamestate gamestate,
    SignalBus signals) : ScrollListTab(scrolls, boosts, chances, wish, signals)
{
    bool _opened;

    public override AltarPageIndex Page => AltarPageIndex.SCROLLS;
    public override string Label => "altar.tab.scrolls";
    public override string Name => "scrolls";
    public override bool HasNews => gamestate.NotificationCollection.CheckNotification<LootboxNotificationDetails>(_ => true);

    public override void Selected()
    {
        _opened = false;
        base.Selected();
    }

    /// <summary>Whoever leaves the list has seen what was new, unless he has only opened one of them.</summary>
    public override void Deselected()
    {
        if (!_opened) notifications.ClearNotification<LootboxNotificationDetails>();
        base.Deselected();
    }

    protected override IEnumerable<ScrollItem> List() => Scrolls.GetVisibleScrolls().Select(id => Describe(id, () => Open(id)) with
    {
        Amount = Scrolls.GetScrollsAmount(id),
        IsNew = !DisableNotifications && gamestate.NotificationCollection.CheckNotification<LootboxNotificationDetails>(news => news.ScrollId == id),
    });

    void Open(string scrollId)
    {
        _opened = true;
        notifications.ClearNotification<LootboxNotificationDetails>(news => news.ScrollId == scrollId);
        feature.Value.ShowDetails(items.Scroll(scrollId)).Forget();
    }
}
