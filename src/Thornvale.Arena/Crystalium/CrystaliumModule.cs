using Autofac;
using Thornvale.Arena.Pvp;
using Thornvale.Client.App;

namespace Thornvale.Arena.Crystalium;

public sealed class CrystaliumModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.RegisterType<PvpCrystaliumTab>().AsSelf().As<IPvpTab>().SingleInstance();
        services.Single<PvpCrystaliumStatList>();
        services.Single<PvpCrystaliumRespecHeader>();
        services.Single<CrystaliumLesson>();
    }
}
