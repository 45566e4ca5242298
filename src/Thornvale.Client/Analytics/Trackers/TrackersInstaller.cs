using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Analytics;

/// <summary>Features may add trackers of their own in the same way.</summary>
public sealed class TrackersInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<TesselTracker>();
        services.Single<FacebookTracker>();
        services.Single<AppsflyerTracker>();
        services.Single<FirebaseTracker>();
        services.Single<ConsoleOutputTracker>();
        services.Single<UeFileTracker>();
    }
}
