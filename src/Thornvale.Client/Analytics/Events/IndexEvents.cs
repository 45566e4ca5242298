/*
 * Builds the events for browsing the index: picking a faction or a hero, previewing a hero and
 * switching the reward filter. Each method creates one event and returns it.
 */
using Thornvale.Client.Contracts.Index;

namespace Thornvale.Client.Analytics;

/// <summary>The index of heroes and relics.</summary>
public sealed class IndexEvents(AnalyticsContext context) : EventBase(context, EventCategories.INDEX)
{
    public enum UiSource { MainLobby, TopBar }
    public enum PreviewAction { View, Full }

    /// <summary>
    /// The invariant lower-casing keeps the value the same whatever the device's language. A null
    /// faction throws here.
    /// </summary>
    public AnalyticsEvent SelectFaction(string faction, UiSource source) =>
        CreateEvent("faction").AddParam("Type", faction.ToLowerInvariant()).AddParam("Where", source);

    public AnalyticsEvent SelectHero(string heroId, UiSource source) =>
        CreateEvent("hero_index").AddParam("Hero_id", heroId).AddParam("Where", source);

    public AnalyticsEvent PreviewHero(string heroId, PreviewAction action) =>
        CreateEvent("hero_view").AddParam("Hero_id", heroId).AddParam("Action", action);

    public AnalyticsEvent SelectFilterRewards(HeroesIndexRewardsFilter heroesIndexRewardsFilter) =>
        CreateEvent("lexicon_price_switch").AddParam("Button", heroesIndexRewardsFilter.ToString().ToLowerInvariant());
}
