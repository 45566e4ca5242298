/*
 * Builds the events of fusion: opening it, clicking a hero and performing it. PerformFusion joins
 * the heroes into one value with ToPrettyString before adding them, while HeroClicked hands the
 * status to AddParam as the enum value itself.
 */
using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Client.Analytics;

/// <summary>Fusing heroes.</summary>
public sealed class FusionEvents(AnalyticsContext context) : EventBase(context, EventCategories.FUSION)
{
    public AnalyticsEvent PerformFusion(string heroId, int currency, int stars, IEnumerable<string> heroes) =>
        CreateEvent("fusion").AddParam("Hero_id", heroId).AddParam("SC", currency).AddParam("Stars", stars)
            .AddParam("Heroes", heroes.ToPrettyString());

    public AnalyticsEvent OpenFusion(string heroId) => CreateEvent("fusion_open").AddParam("Hero_id", heroId);

    public AnalyticsEvent HeroClicked(string heroId, FusionPanelIngredientStatus status) =>
        CreateEvent("fusion_hero_open").AddParam("Hero_id", heroId).AddParam("Action", status);
}
