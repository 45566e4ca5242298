using Autofac;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>Pieces of scrolls and of heroes, which are put together at the altar.</summary>
public sealed class ShardsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ScrollShardsListTab>();
        services.Single<ShardsListTab>();
        services.Single<HeroShardAltarDetailsPanel>();
        services.Single<ShardActions>();
    }
}
