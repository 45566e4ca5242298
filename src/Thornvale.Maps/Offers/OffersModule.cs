using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Notifications;

namespace Thornvale.Maps.Offers;

public sealed class OffersModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<CrmOfferHelper>();
        services.Single<OfferIcons>();
        services.Single<OfferSale>();
        services.RegisterType<SpecialOfferOpener>().As<IPromotionOpener>().SingleInstance();
        services.RegisterType<MultiOfferOpener>().As<IPromotionOpener>().SingleInstance();
    }
}
