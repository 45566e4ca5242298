using Autofac;

namespace Thornvale.Battles.Modes.Titan;

public sealed class TitanModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<TitanBattleMode>();
        services.Single<TitanRepeats>();
    }

    public IEnumerable<IFeatureEntry> Features => [new BattleFeatureEntry<TitanBattleMode>(ApplicationFeatures.TITAN_BATTLE)];
}
