using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Guilds;

public sealed class GuildServicesInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<GuildMessages>();
        services.Single<GuildsService>();
        services.Single<GuildNotices>();
        services.Single<GuildRulesService>();
        services.Single<GuildInvitation>();
        services.Factory<GuildQuickJoinWindow>();
    }
}
