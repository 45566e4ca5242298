using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Promotions;

sealed class GetPromotions : Route<BaseRequestMsg, CrmResponse>
{
    public override string Name => NameOf<CrmGetPromotionsMessage>();

    protected override CrmResponse Handle(PlayerRequest player, BaseRequestMsg request) => new() { Promotions = player.State.ActiveCrmPromotions };
}

/// <summary>The player has opened a letter or an offer. What comes with a letter is his then.</summary>
sealed class PromotionShown(Prizes prizes) : Route<CrmPromotionShownRequest, CrmResponse>
{
    protected override CrmResponse Handle(PlayerRequest player, CrmPromotionShownRequest request)
    {
        var promotion = player.Change(s => s.ActiveCrmPromotions).GetCrmPromotionById(request.PromotionId)
            ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such letter any more.");
        if (promotion.TimestampShown == 0) promotion.TimestampShown = player.Now;
        if (promotion.Content is CrmContentInboxMessageWithRewards { RewardsCollected: false } letter)
        {
            prizes.Give(player, letter.Rewards);
            letter.RewardsCollected = true;
        }
        if (promotion.Content is FirstPurchaseOfferContent { IsClaimed: true } or AnalyticsEventContent) player.EndOffer(promotion.PromotionId);
        return new() { Promotions = player.State.ActiveCrmPromotions };
    }
}
