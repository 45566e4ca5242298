using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.GuildWar;

public sealed class GuildWarInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<GuildWarMessages>();
        services.Single<WarSquadMessages>();
        services.Single<WarBattleMessages>();
        services.Single<WarShopMessages>();
        services.Single<WarRewardMessages>();
        services.Single<GuildWarService>();
        services.Single<GuildWarCastleService>();
        services.Single<GuildWarFieldsService>();
        services.Single<GuildWarFieldAimService>();
        services.Single<GuildWarPointsService>();
        services.Single<WarAttackers>();
        services.Single<GuildWarRankingService>();
        services.Single<SiegeMachinesInfoHelper>();
    }
}
