using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Offers;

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

sealed class PathOfferClaimFreeReward(OfferSales offers) : Route<PathOfferClaimFreeRewardMessage.Request, PathOfferClaimFreeRewardMessage.Response>
{
    protected override PathOfferClaimFreeRewardMessage.Response Handle(PlayerRequest player, PathOfferClaimFreeRewardMessage.Request request) =>
        new() { Rewards = offers.TakeFreeStep(player, request.PromotionId, request.Index) };
}

/// <summary>The player may only choose. How far he is with an offer is the server's own.</summary>
sealed class UpdatePromotionProgress(Presents presents) : Route<CrmUpdatePromotionProgressMessage.Request, CrmUpdatePromotionProgressMessage.Response>
{
    protected override CrmUpdatePromotionProgressMessage.Response Handle(PlayerRequest player, CrmUpdatePromotionProgressMessage.Request request)
    {
        var promotion = player.State.ActiveCrmPromotions.GetCrmPromotionById(request.PromotionId)
            ?? throw new RequestRefused(ServerError.NOT_FOUND, "This offer has ended.");
        player.Change(s => s.ActiveCrmPromotions);
        var wanted = new CrmPromotion { Content = promotion.Content, Progress = request.Progress as JObject };
        switch (promotion.Content)
        {
            case CrmContentChooseSetOfferMessage offer when offer.PotentialGearSet.Sets.Contains(wanted.GetChosenSet()):
                promotion.SetProgress(OfferProgress.Set, wanted.GetChosenSet());
                break;
            case CrmContentGuildOfferMessage:
                promotion.SetProgress(OfferProgress.Anonymous, wanted.IsAnonymous());
                break;
            case SendGiftOfferContent gift:
                if (presents.WhyNot(player, wanted.GetReceiver(), gift) is { } reason) throw new RequestRefused(ServerError.BAD_REQUEST, reason);
                promotion.SetProgress(OfferProgress.Receiver, wanted.GetReceiver());
                promotion.SetProgress(OfferProgress.Anonymous, wanted.IsAnonymous());
                break;
            default: throw new RequestRefused(ServerError.BAD_REQUEST, "This can't be chosen.");
        }
        return new() { Promotion = promotion };
    }
}

sealed class CheckGiftOfferAvailability(Presents presents) : Route<CheckGiftOfferAvailabilityMessage.Request, CheckGiftOfferAvailabilityMessage.Response>
{
    protected override CheckGiftOfferAvailabilityMessage.Response Handle(PlayerRequest player, CheckGiftOfferAvailabilityMessage.Request request) => new()
    {
        IsPossible = player.State.ActiveCrmPromotions
            .Find(promotion => promotion.PromotionSeriesId == request.PromotionSeriesId)?.Content is SendGiftOfferContent gift
            && presents.WhyNot(player, request.ReceiverId, gift) == null,
    };
}
