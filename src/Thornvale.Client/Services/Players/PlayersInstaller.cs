using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Client.Services.Players;

public sealed class PlayersInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<UserDetailsService>();
        services.Single<CommanderService>();
        services.Single<NameValidationService>();
        services.Single<YadService>();
        services.Single<RefreshTimer>();
    }
}
