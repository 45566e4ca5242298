using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Client.Services.Teams;

/// <summary>What makes teams ready, and takes them into battles.</summary>
public sealed class TeamsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<HeroesSorter>();
        services.Single<BoostersInfoHelper>();
        services.Factory<StorageChoice>();
        services.Factory<TeamManager>();
        services.Factory<HeroesSelector>();
        services.Factory<TeamEditing>();
        services.Single<BattleInput>();
        services.Single<PlayerRoster>();
        services.Single<EventBattleHelper>();
        services.Single<CreatureDetailsManager>();
    }
}
