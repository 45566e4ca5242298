using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Client.Services.Promotions.Gifts;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Notifications;

public sealed class NotificationsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<InGameNotificationsService>(eager: true);
        services.Single<NotificationSideBar>(eager: true);
        services.Single<WindowNotificationsManager>(eager: true);
        services.Single<ToastNotificationsManager>(eager: true);
        services.Single<CrmService>();
        services.Single<OfferSale>();
        services.Single<ShopWindowHelper>();
        services.Single<OfferOpener<CrmContentSpecialOfferMessage>>();
        services.Single<OfferOpener<CrmContentSpecialMultiOfferMessage>>();
        services.Single<OfferOpener<CrmContentSpecialFreeOfferMessage>>();
        services.Single<OfferOpener<PathOfferContent>>();
        services.Single<CrmAnalyticsEventService>(eager: true);
        services.Single<FirstPurchaseOfferHelper>();
        services.Single<RewardedVideoOfferHelper>(eager: true);
        services.Factory<RewardedVideoOfferWindow>();
        services.Single<SendGiftService>();
        services.Single<SendGiftAnalyticsHelper>();
        services.Single<InboxService>();
    }
}
