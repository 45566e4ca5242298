using static Thornvale.Client.Analytics.PortalEvents;

namespace Thornvale.Altar.Summoning.Wishes;

/// <summary>Explains what a wish is good for.</summary>
static class WishlistInfoWindow
{
    public static async Task Open(WindowStack windowStack, AnalyticsManager analytics, WishlistService wishes, CreatureConfig? wish)
    {
        void Report(string action) =>
            analytics.Send(analytics.PortalEvents.HeroWishlistEvent(HeroWishlistWindow.INFO, action, wish?.BaseAscension ?? 0, wish?.CreatureConfigId, 0));
        Report(HeroWishlistAction.VIEW);
        await (wish == null
            ? WindowsHelper.PushInfoWindow(windowStack, "altar.wishlist.info_window.title", "altar.wishlist.info_window.message")
            : WindowsHelper.PushInfoWindow(windowStack, "altar.wishlist.info_window.title", "altar.wishlist.info_window.message.limit",
                $"{wishes.GetPityCountLimit(wish.Rarity)}"));
        Report(HeroWishlistAction.CLOSE);
    }
}
