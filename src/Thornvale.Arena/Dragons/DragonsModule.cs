using Autofac;
using Thornvale.Arena.Dragons.Lessons;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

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
    }

    public IEnumerable<IFeatureEntry> Features => [new DragonsFeatureEntry()];
}

sealed class DragonsFeatureEntry() : FeatureEntryBase(ApplicationFeatures.DRAGONS, nameof(DragonsScene));
