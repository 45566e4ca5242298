using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Pvp;

public sealed class PvpModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PvpFeature>();
        services.Single<PvpMainPanel>();
        services.Single<PvpCycleEndPanel>();
        services.Single<PvpBattleTab>();
        services.Single<PvpOpponentList>();
        services.Single<DailyArenaChestsPanel>();
        services.Single<LeagueRewards>();
        services.RegisterType<LockedPvp>();
    }

    public IEnumerable<IFeatureEntry> Features => [new PvpFeatureEntry()];
}

public sealed class PvpFeatureEntry() : FeatureEntryBase(ApplicationFeatures.PVP, nameof(PvpScene));
