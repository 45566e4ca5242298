using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Shop;

public sealed class ForgeModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ForgeFeature>();
        services.Single<ForgeMainPanel>();
        services.Single<ForgeItems>();
    }

    public IEnumerable<IFeatureEntry> Features => [new ForgeFeatureEntry { Element = typeof(ForgeFeature) }];
}
