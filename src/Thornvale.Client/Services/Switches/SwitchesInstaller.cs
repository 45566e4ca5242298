using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Switches;

public sealed class SwitchesInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ActiveFeaturesService>();
        services.Single<ABTestService>();
    }
}
