using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Shop;

public sealed class MarketModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MarketFeature>();
        services.Single<MarketPanel>();
        services.Single<MarketService>();
        services.Single<MarketSlots>();
        services.Single<MarketWindowHelper>();
        services.RegisterType<MarketContentPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new MarketFeatureEntry { Element = typeof(MarketFeature), Backdrop = "market_shelf" }];
}
