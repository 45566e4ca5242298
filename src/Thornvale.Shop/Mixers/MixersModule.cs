using Autofac;
using Thornvale.Shop.Lessons;

namespace Thornvale.Shop;

public sealed class MixersModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MixersFeature>();
        services.Factory<MixerPanel>();
        services.Single<MixersHandler>();
        services.Single<MixersHandlers>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<MixersFeature>(ApplicationFeatures.MIXERS) { Panels = [typeof(MixerPanel)] }];
}
