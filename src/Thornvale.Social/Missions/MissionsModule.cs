using Autofac;

namespace Thornvale.Social.Missions;

public sealed class MissionsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MissionsScene>();
        services.Single<MissionsPanel>();
        services.RegisterType<MissionItem>().ExternallyOwned();
        services.RedDot(Destinations.Missions, (Gamestate player) => player.NotificationCollection.Has(
            NotificationType.DAILY_MISSION, NotificationType.WEEKLY_MISSION, NotificationType.MONTHLY_MISSION), isPrize: true);
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<MissionsScene>(ApplicationFeatures.MISSIONS) { Panels = [typeof(MissionsPanel)] }];

    public IEnumerable<Destination> Ways => [Destinations.Missions];
}
