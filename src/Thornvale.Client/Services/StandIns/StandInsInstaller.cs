using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.SignIn;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Outside services, and what stands in for them on this computer. Once one can be reached, its own class takes the stand-in's place here.</summary>
public sealed class StandInsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ReceivedEvents>();
        services.Single<LocalPush>();
        services.Single<FirebaseService>();
        services.Single<LocalAttribution>();
        services.Single<AppsFlyerService>();
        services.Single<LocalAdverts>();
        services.Single<IronSourceService>();

        foreach (var service in (string[])["google", "facebook", "apple_id"])
            services.RegisterType<LocalIdentity>().WithParameter("service", service).Named<ISignInPlatform>(service).SingleInstance();
        services.Single<FacebookService>();
        services.Single<AppleIdService>();
        services.Single<GooglePlayGamesService>(); // the last one answers for ISocialIntegrationService
    }
}
