using Autofac;
using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

public sealed class ForgeModule : IFeatureModule
{
    static readonly Destination Way = new(ApplicationFeatures.FORGE) { Switch = Core.Shared.Features.FORGE };

    public void Install(ContainerBuilder services)
    {
        services.Single<ForgeFeature>();
        services.Single<ForgeMainPanel>();
        services.Single<ForgeItems>();
        services.RedDot(Way, NotificationType.RELIC_SHARD, NotificationType.SKILLBOOK_SHARD, NotificationType.ASCENSION_FOOD_SHARD);
    }

    public IEnumerable<IFeatureEntry> Features => [new ForgeFeatureEntry { Element = typeof(ForgeFeature), Panels = [typeof(ForgeMainPanel)] }];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_FORGE", "lobby.label.forge", Way)];
}
