using Autofac;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>What the game's makers want to tell all players.</summary>
public sealed class NoticesModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Factory<SimpleNotificationWindow>();
        services.Factory<NewHeroesWindow>();
        services.Factory<HeroesSpotlightWindow>();
        services.Factory<RateUsWindow>();
        services.Factory<MarketOfferWindow>();
        services.Single<NoticeOpener<SimpleNotificationMessage, SimpleNotificationWindow>>();
        services.Single<NoticeOpener<NewHeroMessage, NewHeroesWindow>>();
        services.Single<NoticeOpener<HeroesSpotlightMessage, HeroesSpotlightWindow>>();
        services.Single<NoticeOpener<RateUsMessage, RateUsWindow>>();
        services.Single<NoticeOpener<MarketOfferMessage, MarketOfferWindow>>();
    }
}
