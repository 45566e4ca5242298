using Autofac;

namespace Thornvale.Maps.Offers;

public sealed class OffersModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<CrmOfferHelper>();
        services.Single<OfferIcons>();
    }
}
