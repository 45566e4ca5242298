using Autofac;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Subscriptions;

namespace Thornvale.Shop.Shop;

public sealed class ShopModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ShopScene>();
        services.Single<ShopPanel>();
        services.Single<ShopCommonModel>();
        services.Single<ShopPurchaseService>();
        services.Single<SubscriptionsCategoryModel>();
        services.RegisterType<SubscriptionProblemOpener>().As<INewsOpener>().SingleInstance();
        services.RedDot(Destinations.Shop, NotificationType.FREE_CRM_PROMOTION);
    }

    public IEnumerable<string> Scenes => ["Shop"];

    public IEnumerable<IFeatureEntry> Features => [new ShopFeatureEntry { Element = typeof(ShopScene), Panels = [typeof(ShopPanel)] }];
}
