using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Arena;

public sealed class ArenaServicesInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PvpMessages>();
        // By themselves only: who asks for an IPvpArena would get one of them for ever.
        services.RegisterType<ArenaPvpService>().SingleInstance();
        services.RegisterType<PvpService>().SingleInstance();
        services.Single<PvpArena>();
        services.Single<OwnProfile>();
        services.Single<CrystaliumService>();
        services.Single<ArenaService>();
    }
}
