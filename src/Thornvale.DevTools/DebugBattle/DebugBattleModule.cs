using Autofac;
using Thornvale.Battles.Modes;

namespace Thornvale.DevTools;

public sealed class DebugBattleModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<DebugPlayer>();
        services.Register(context => context.Resolve<DebugPlayer>().Mode).ExternallyOwned();
    }

    public IEnumerable<IFeatureEntry> Features => [new DebugBattleFeatureEntry()];
}

sealed class DebugBattleFeatureEntry : FeatureEntryBase
{
    public DebugBattleFeatureEntry() : base(ApplicationFeatures.DEBUG_BATTLE, BattleModesModule.BattleScenes) => Element = typeof(DebugBattleMode);
}
