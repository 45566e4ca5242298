/*
 * Builds the "boss_swipe" event for a titan fight that is repeated without being played. The
 * nested constants are the values for its window and action, which the method takes as plain
 * strings.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Titan fights that are repeated without playing them.</summary>
public sealed class GuildEvents(AnalyticsContext context) : EventBase(context, EventCategories.GUILD)
{
    /// <summary>Its windows.</summary>
    public static class Parameters
    {
        public const string TITAN_SWIPE = "Swipe", TITAN_SWIPE_COST_CONFIRMATION = "Cost confirmation", TITAN_SWIPE_MISSING_RESOURCES = "Missing resources",
            TITAN_SWIPE_INFO = "Info";
    }

    public static class Action
    {
        public const string VIEW = "VIEW", DUPLICATE = "DUPLICATE", GO_TO_SHOP = "GO_TO_SHOP", CLOSE = "CLOSE", CANCEL = "CANCEL";
    }

    /// <summary>
    /// The cost is sent even when the swipe is free, so "Price", which is "Free" or "Full", has to
    /// be read along with it. Needed and missing items are both turned into text by ToPrettyString;
    /// both are int dictionaries, so swapping them would compile.
    /// </summary>
    public AnalyticsEvent CreateTitanSwipeEvent(string battleId, string window, string action, IReadOnlyDictionary<string, int> neededItems,
        IReadOnlyDictionary<string, int> missingItems, int cost, bool isFree, long damage) =>
        CreateEvent("boss_swipe").AddParam("BattleId", battleId).AddParam("Window", window).AddParam("Action", action)
            .AddParam("NeededItems", neededItems.ToPrettyString()).AddParam("MissingItems", missingItems.ToPrettyString()).AddParam("Cost", cost)
            .AddParam("Price", isFree ? "Free" : "Full").AddParam("Flat_damage", damage);
}
