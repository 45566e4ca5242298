using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Shop;

public sealed class MixersModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MixersFeature>();
        services.Factory<MixerPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<MixersFeature>(ApplicationFeatures.MIXERS)];
}
