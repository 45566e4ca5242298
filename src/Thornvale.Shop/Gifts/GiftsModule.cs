using Autofac;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Gifts;

public sealed class GiftsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SendGiftFeature>();
        services.Factory<SendGiftPanel>();
        services.Single<SendGiftOfferHelper>();
        services.RegisterInstance(new OfferKind(typeof(SendGiftOfferContent)) { Art = "OfferPresent" });
    }

    public IEnumerable<IFeatureEntry> Features => [new SendGiftFeatureEntry { Element = typeof(SendGiftFeature), Panels = [typeof(SendGiftPanel)] }];
}
