using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Videos;

[GallerySamples]
static class VideoSamples
{
    public static RewardedVideoOfferWindow TheatreClosed(Func<int, RewardedVideoOfferWindow> theatre) => theatre(RewardedVideoOfferWindow.NoPromotion);

    public static RewardedVideoOfferWindow TheatreOpen(Func<int, RewardedVideoOfferWindow> theatre, Gamestate gamestate, IAdvertPlatform adverts, PurchaseService store)
    {
        gamestate.ActiveCrmPromotions.Add(new()
        {
            PromotionId = 1, Content = new CrmContentRewardedVideoOfferMessage { Places = ["Lobby"], Package = new() { Items = [new() { Name = "default_energy", Amount = 10 }] } },
        });
        store.SetState(StoreState.READY, new());
        adverts.Start("1", consent: false);
        return theatre(1);
    }
}
