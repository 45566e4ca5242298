using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Missions;

public sealed class MissionsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MissionsScene>();
        services.Single<MissionsPanel>();
        services.RegisterType<MissionItem>().ExternallyOwned();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<MissionsScene>(ApplicationFeatures.MISSIONS) { Backdrop = "tavern_street" }];
}
