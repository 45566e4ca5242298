using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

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
        new DuelFeatureEntry(ApplicationFeatures.PVP_BATTLE) { Element = typeof(PvpBattleMode) },
        new DuelFeatureEntry(ApplicationFeatures.TEST_PVP_DEFENSE_ARENA_BATTLE) { Element = typeof(TestDefenceMode) },
    ];
}

sealed class DuelFeatureEntry(string name) : UnlinkedFeatureEntry(name, BattleModesModule.BattleScenes);
