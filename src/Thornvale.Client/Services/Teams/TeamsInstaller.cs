using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Heroes;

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
        services.Single<PlayerRoster>();
        services.Single<EventBattleHelper>();
        services.Single<CreatureDetailsManager>();
    }
}
