using Autofac;

namespace Thornvale.Onboarding.FirstHero;

public sealed class FirstHeroModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<StartingHeroSelectionNavigation>();
        services.Single<StartingHeroSelectionPanel>();
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new UnlinkedFeatureEntry(ApplicationFeatures.STARTING_HERO_SELECTION) { Element = typeof(StartingHeroSelectionNavigation) }];
}

/// <summary>A newcomer chooses the hero with whom all begins.</summary>
public sealed class StartingHeroSelectionNavigation(RootSceneHelper rootSceneHelper, StartingHeroSelectionPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => rootSceneHelper.SetupFullScreen(panel);
}
