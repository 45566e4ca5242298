using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Maps;

public sealed class MapsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<DifficultyService>();
        services.Single<RegionService>();
    }
}
