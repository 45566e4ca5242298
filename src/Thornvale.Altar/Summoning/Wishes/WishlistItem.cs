using static Thornvale.Client.Analytics.PortalEvents;

namespace Thornvale.Altar.Summoning.Wishes;

/// <summary>The player's wish above a list of scrolls, and how near it is.</summary>
public sealed class WishlistItem(WishlistService wishes, WishlistPanel panel, Lazy<AltarFeature> feature, ActiveFeaturesService features,
    CreatureWindowManager creatureWindows, WindowStack windowStack, AnalyticsManager analytics)
{
    public bool IsVisible => features.IsFeatureActive(Features.WISHLIST);
    public CreatureConfig? Hero => wishes.GetWishlistHero();

    /// <summary>Heroes of the same rarity who came in his place, and how many there can be.</summary>
    public (int Tries, int Limit)? Progress => Hero is { } hero && features.IsFeatureActive(Features.WISHLIST_PITY_COUNTER)
        ? (wishes.GetUnsuccessfulTriesCount(), wishes.GetPityCountLimit(hero.Rarity)) : null;

    public Task ChangeHero()
    {
        analytics.Send(analytics.PortalEvents.HeroWishlistEvent(
            HeroWishlistWindow.WISHLIST, HeroWishlistAction.VIEW, Hero?.BaseAscension ?? 0, Hero?.CreatureConfigId, 0));
        return Open();
    }

    Task Open() => feature.Value.ShowScreen(panel, panel.Bar, Open);

    public Task OpenInfoWindow() => WishlistInfoWindow.Open(windowStack, analytics, wishes, Hero);
    public Task OpenHeroDetails() => creatureWindows.OpenBasicHeroWindow(Hero, CreatureWindowLocation.ALTAR);
}
