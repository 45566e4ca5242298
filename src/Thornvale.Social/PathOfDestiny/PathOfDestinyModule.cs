using Autofac;

namespace Thornvale.Social.PathOfDestiny;

public sealed class PathOfDestinyModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PodFeature>();
        services.Single<PodPanel>();
        services.Single<PodQuestList>();
        services.Single<PodNotificationManager>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<PodFeature>(ApplicationFeatures.PATH_OF_DESTINY) { Panels = [typeof(PodPanel)] }];
}
