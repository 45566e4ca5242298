using Autofac;
using Thornvale.Arena.Dragons.Lessons;
using Thornvale.Client.Services.Dragons;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Arena.Dragons;

public sealed class DragonsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<DragonsFeature>();
        services.Single<DragonsMainPanel>();
        services.Single<DragonListTab>();
        services.Single<DragonSkillCards>();
        services.Single<TavernBell>(eager: true);
        services.Single<TavernPass>();
        services.Single<TavernTab>();
        services.Single<TavernMissionsList>();
        services.Single<TavernRequirementTexts>();
        services.Single<DragonsHandlers>();
        services.Single<FirstMissionHandler>();
        services.Single<FirstMealHandler>();
        services.Factory<DragonDetailsPanel>();
        services.Factory<TavernSelectTeamPanel>();
        services.RedDot(Destinations.Tavern, NotificationType.NEW_DRAGONS_TAVERN_MISSION);
        services.RedDot(Destinations.Tavern, (DragonsTavernService tavern) => tavern.AnyMissionWaitingForClaim, isPrize: true);
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<DragonsFeature>(ApplicationFeatures.DRAGONS) { Panels = [typeof(DragonsMainPanel)] }];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_DRAGONS", "lobby.label.dragons", new(ApplicationFeatures.DRAGONS)
        {
            Content = ContentType.DRAGONS, Region = "silverhorn", Tag = TileTags.UnlockDragons,
            Locked = CreateDragonsLockedWindow, Unlocked = CreateDragonsUnlockedWindow, Introduction = ContentType.DRAGONS_FEATURE,
        }) { Click = LobbyClick.dragon_cave, ShowsOpening = true },
    ];
}
