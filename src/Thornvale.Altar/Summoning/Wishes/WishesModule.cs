using Autofac;

namespace Thornvale.Altar.Summoning.Wishes;

public sealed class WishesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<WishlistService>();
        services.Single<WishlistPanel>();
        services.Single<WishlistItem>();
    }
}
