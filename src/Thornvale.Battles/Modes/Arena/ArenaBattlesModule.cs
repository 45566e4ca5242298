using Autofac;

namespace Thornvale.Battles.Modes.Arena;

public sealed class ArenaBattlesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PvpBattleMode>();
        services.Single<TestDefenceMode>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new BattleFeatureEntry<PvpBattleMode>(ApplicationFeatures.PVP_BATTLE),
        new BattleFeatureEntry<TestDefenceMode>(ApplicationFeatures.TEST_PVP_DEFENSE_ARENA_BATTLE),
    ];
}
