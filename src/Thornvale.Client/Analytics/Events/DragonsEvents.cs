/*
 * Builds the event for a dragon's level-up; the dragon is read as it stands after the change, so
 * the caller passes the old level separately.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Dragons.</summary>
public sealed class DragonsEvents(AnalyticsContext context) : EventBase(context, EventCategories.DRAGONS)
{
    public AnalyticsEvent DragonLevelUpEvent(DragonData dragon, int oldDragonLevel, IReadOnlyDictionary<string, int> resourcesUsed) =>
        CreateEvent("dragon_level_up").AddParam("Dragon_id", Dragon(dragon)).AddParam("Level_start", oldDragonLevel)
            .AddParam("Level_up", dragon.Level).AddParam("Star", dragon.Stars).AddParam("Resource_used", resourcesUsed);
}
