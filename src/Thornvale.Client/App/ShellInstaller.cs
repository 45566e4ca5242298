using Autofac;
using Thornvale.Client.Services.Configuration;
using Thornvale.Client.Services.Gamestates;

namespace Thornvale.Client.App;

/// <summary>What brings the game up and keeps it connected.</summary>
public sealed class ShellInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Register(context => context.Resolve<ClientOptions>().GameApi).SingleInstance();
        services.Single<CacheKey>();
        services.Single<XorConfigSaver>();
        services.Single<GlobalConfigService>();
        services.Single<TranslationsService>();

        services.Single<UserAccount>();
        services.Single<AccountLifeCycle>();
        services.Single<GameApiLifeCycle>();
        services.Single<ConnectionLifeCycle>();
        services.Single<ServicesLifeCycle>();
        services.Single<AssetBundleLifeCycle>();
        services.Single<ApplicationLifeCycleDiagnostic>();
        services.Single<StartActions>();
        services.Single<ApplicationLifeCycle>();
        services.Single<ServerMaintenanceManager>(eager: true);
        services.Single<GamestateService>(eager: true);
    }
}
