/*
 * Builds the events of the summoning altar: looking at scrolls, opening them, choosing a hero,
 * keeping a wishlist and selling shards. The nested classes hold the strings meant for the window
 * and action parameters, which are plain text, so the compiler does not check them. Each method
 * creates one event, fills it from its arguments and returns it. The scroll methods send the
 * scroll's id as Type.
 */
namespace Thornvale.Client.Analytics;

/// <summary>The summoning altar.</summary>
public sealed class PortalEvents(AnalyticsContext context) : EventBase(context, EventCategories.PORTAL)
{
    /// <summary>
    /// Values for the window parameter of HeroWishlistEvent; they are sent unchanged, so editing
    /// one changes the reported data.
    /// </summary>
    public static class HeroWishlistWindow
    {
        public const string INFO = "info", WISHLIST = "whishlist", REPLACE_CONFIRM = "replace_confirm", REMOVE_CONFIRM = "remove_confirm";
    }

    public static class HeroWishlistAction
    {
        public const string VIEW = "View", CLOSE = "Close", CANCEL = "Cancel", CONFIRM = "Confirm";
    }

    /// <summary>
    /// Despite the class's name, these are values for the action parameter of
    /// SellShardsWindowEvent.
    /// </summary>
    public static class SellShardsWindow
    {
        public const string VIEW = "View", SELL = "Sell";
    }

    public AnalyticsEvent ScrollDetailsAction(string scrollId, string action) =>
        CreateEvent("scroll_detail").AddParam("Action", action).AddParam("Type", scrollId);

    /// <summary>
    /// For an opening that names a single hero, sent as Hero. The two pity counters are
    /// neighbouring ints, taken in the opposite order to the one they are sent in, so swapped
    /// arguments would compile unnoticed.
    /// </summary>
    public AnalyticsEvent ScrollOpen(string scrollId, int baseAscension, string creatureConfigId, string wishListHeroConfigId, int pityCounter,
        int wishlistPityCounter, bool didUseShards) =>
        CreateEvent("scroll_open").AddParam("Type", scrollId).AddParam("Stars", baseAscension).AddParam("Hero", creatureConfigId)
            .AddParam("Wish_list_hero", wishListHeroConfigId).AddParam("Wish_pity_counter", wishlistPityCounter)
            .AddParam("Pity_counter", pityCounter).AddParam("Shards", didUseShards);

    /// <summary>
    /// Shares its event name with the overload above, but sends a list under Heroes instead of one
    /// id under Hero. The type of the third argument picks the overload: a string goes above, a
    /// sequence of strings comes here.
    /// </summary>
    public AnalyticsEvent ScrollOpen(string scrollId, int baseAscension, IEnumerable<string> heroesToSelect, string wishListHeroConfigId,
        int pityCounter, int wishlistPityCounter, bool didUseShards) =>
        CreateEvent("scroll_open").AddParam("Type", scrollId).AddParam("Stars", baseAscension).AddParam("Heroes", heroesToSelect.ToPrettyString())
            .AddParam("Wish_list_hero", wishListHeroConfigId).AddParam("Wish_pity_counter", wishlistPityCounter)
            .AddParam("Pity_counter", pityCounter).AddParam("Shards", didUseShards);

    /// <summary>
    /// Sends the hero taken together with the heroes that were on offer, the latter flattened to
    /// text.
    /// </summary>
    public AnalyticsEvent BlessingHeroSelected(string scrollId, int baseAscension, string creatureConfigId, IEnumerable<string> heroesToSelect) =>
        CreateEvent("hero_blessing").AddParam("Type", scrollId).AddParam("Stars", baseAscension).AddParam("Hero", creatureConfigId)
            .AddParam("Heroes", heroesToSelect.ToPrettyString());

    public AnalyticsEvent ScrollPopupAction(string scrollId, string action) =>
        CreateEvent("scroll_popup").AddParam("Action", action).AddParam("Type", scrollId);

    public AnalyticsEvent ScrollAfterOpenAction(string scrollId, string action) =>
        CreateEvent("after_scroll_open").AddParam("Action", action).AddParam("Type", scrollId);

    public AnalyticsEvent ScrollPossibleRewardsClick(string scrollId, string popupType) =>
        CreateEvent("possible_rewards").AddParam("Popup_details", popupType).AddParam("Type", scrollId);

    /// <summary>
    /// Stars of zero or less and a null or empty hero become "none", so both fields keep a value
    /// when no hero is concerned: stars 0 and hero null give "none" twice, stars 5 gives "5". Cost
    /// is sent as it is, zero included.
    /// </summary>
    public AnalyticsEvent HeroWishlistEvent(string window, string action, int stars, string? hero, int cost) =>
        CreateEvent("hero_wish").AddParam("Window", window).AddParam("Action", action)
            .AddParam("Stars", stars > 0 ? $"{stars}" : "none")
            .AddParam("Hero", string.IsNullOrEmpty(hero) ? "none" : hero).AddParam("Cost", cost);

    public AnalyticsEvent SpecialGachaOpenEvent(string heroConfigId, int stars, int pityCounter, string gachaId) =>
        CreateEvent("gacha_open").AddParam("Hero", heroConfigId).AddParam("Stars", stars).AddParam("Pity_counter", pityCounter)
            .AddParam("Gacha_id", gachaId);

    public AnalyticsEvent PortalTabSwitchEvent(string tab) => CreateEvent("portal_tab_switch").AddParam("Tab", tab);

    /// <summary>
    /// The cast gives AddParam an argument typed as object; dropping it could bind another overload
    /// and change how the rarity is written.
    /// </summary>
    public AnalyticsEvent SellShardsWindowEvent(string action, string heroId, int amount, int profit, string quantity, CreatureRarity stars) =>
        CreateEvent("shards_sell").AddParam("Action", action).AddParam("Hero", heroId).AddParam("Amount", amount).AddParam("Profit", profit)
            .AddParam("Quantity", quantity).AddParam("Stars", (object)stars);
}
