using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Modes.Event;

sealed class EventBattleFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.EVENT_BATTLE, BattleModesModule.BattleScenes);

public sealed class EventBattleModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<EventBattleMode>();

    public IEnumerable<IFeatureEntry> Features => [new EventBattleFeatureEntry { Element = typeof(EventBattleMode) }];
}
