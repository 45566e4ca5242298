using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Experiments;

public sealed class ExperimentsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<UeQorService>(eager: true);
        services.Single<UeClickPublisher>(eager: true);
    }
}
