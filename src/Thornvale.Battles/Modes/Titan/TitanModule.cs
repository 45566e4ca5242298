using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Modes.Titan;

public sealed class TitanModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<TitanBattleMode>();
        services.Single<TitanRepeats>();
    }

    public IEnumerable<IFeatureEntry> Features => [new TitanBattleFeatureEntry { Element = typeof(TitanBattleMode) }];
}

sealed class TitanBattleFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.TITAN_BATTLE, BattleModesModule.BattleScenes);
