using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Gifts;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Gifts;

/// <summary>Lets the player look into a gift, and buy it for somebody.</summary>
public sealed class SendGiftOfferHelper(ShopWindowHelper offers, OfferSale sale, CrmUpdatePromotionProgressMessage update, CrmService crm, ToastManager2 toasts,
    SendGiftAnalyticsHelper analytics)
{
    const string Source = "player_gift_offer";

    public async Task HandleSendGiftOffer(CrmPromotion promotion, UserDetailsBaseInfo receiver)
    {
        if (promotion.Content is not SendGiftOfferContent gift || offers.Find(gift) is not { } kind || sale.Find(gift.PackageId) is not { } package) return;
        var offer = new Offer(promotion, kind, package, ShopBuySource.player_gift);
        sale.Report(ShopInfoAction.View, offer, Source);
        analytics.SendGiftOffer(receiver, SendGiftOfferAction.VIEW, package.PackageId, package.Items, isAnonymous: null);
        crm.SendPromotionShown(promotion.PromotionId).Forget();
        var window = new GiftWindow(offer, sale, update, receiver.UserId);
        if (await sale.Windows.Ask(window))
        {
            toasts.Show(new Toast { Description = "send_gift.gift_sent_label", DescriptionParameters = [Text.Escape(receiver.Username)] });
            analytics.SendGiftOffer(receiver, SendGiftOfferAction.BUY, $"{promotion.PromotionId}", package.Items, window.IsAnonymousBuy);
        }
        analytics.SendGiftOffer(receiver, SendGiftOfferAction.CLOSE, $"{promotion.PromotionId}", package.Items, window.IsAnonymousBuy);
        sale.Report(ShopInfoAction.Close, offer, Source);
    }
}
