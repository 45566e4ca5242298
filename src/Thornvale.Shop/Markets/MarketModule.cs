using Autofac;
using Thornvale.Client.Contracts.Market;
using static Thornvale.Client.Analytics.GamePreparationEvents;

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
        services.RedDot(Destinations.Market, (Gamestate player, ActiveFeaturesService switches) =>
            MarketKind.All.Any(market => market.IsOpen(switches) && player.NotificationCollection.Has(market.News)));
    }

    public IEnumerable<IFeatureEntry> Features => [new MarketFeatureEntry { Element = typeof(MarketFeature), Panels = [typeof(MarketPanel)] }];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_MARKET", "lobby.label.market", Destinations.Market) { Click = LobbyClick.Market, ShowsOpening = true }];
}
