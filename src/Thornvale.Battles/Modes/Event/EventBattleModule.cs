using Autofac;

namespace Thornvale.Battles.Modes.Event;

public sealed class EventBattleModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<EventBattleMode>();

    public IEnumerable<IFeatureEntry> Features => [new BattleFeatureEntry<EventBattleMode>(ApplicationFeatures.EVENT_BATTLE)];
}
