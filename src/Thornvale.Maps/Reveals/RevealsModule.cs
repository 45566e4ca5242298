using Autofac;

namespace Thornvale.Maps.Reveals;

public sealed class RevealFeatureEntry(string name) : UnlinkedFeatureEntry(name, "NewHeroNotification");

public sealed class RevealsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<NewHeroNotification>();
        services.Single<NewDragonNotification>();
        services.Single<LevelUpNotification>();
    }

    public IEnumerable<string> Scenes => ["NewHeroNotification"];

    public IEnumerable<IFeatureEntry> Features =>
        [new RevealFeatureEntry(ApplicationFeatures.NEW_HERO_NOTIFICATION), new RevealFeatureEntry(ApplicationFeatures.NEW_DRAGON_NOTIFICATION),
            new RevealFeatureEntry(ApplicationFeatures.LEVEL_UP_NOTIFICATION)];
}

public sealed class RevealsScene : RootElementBase
{
    [SceneField] NewCreaturePanelPresenter _creature = null!;
    [SceneField] LevelUpNotificationPanelPresenter _levelUp = null!;
    [Inject] ExclusivePanelManager _fullScreen = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] NewHeroNotification _newHero = null!;
    [Inject] NewDragonNotification _newDragon = null!;
    [Inject] LevelUpNotification _newLevel = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullScreen.PresenterMap.Register<NewCreaturePanel>(_creature));
        DisposeOnUnload(_fullScreen.PresenterMap.Register<LevelUpNotificationPanel>(_levelUp));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.NEW_HERO_NOTIFICATION, _newHero));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.NEW_DRAGON_NOTIFICATION, _newDragon));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.LEVEL_UP_NOTIFICATION, _newLevel));
        return Task.CompletedTask;
    }
}
