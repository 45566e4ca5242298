using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.Offers;

public static class OfferEnds
{
    /// <summary>
    /// Takes a promotion away with its news and with the limits of its packages, or the next one would come sold out. What lay in a
    /// letter that nobody has opened stays.
    /// </summary>
    public static void EndOffer(this PlayerRequest player, int promotionId)
    {
        player.Remember<RunningOffers>().Now.RemoveAll(run => run.PromotionId == promotionId);
        player.Withdraw<CrmPromotionNotificationDetails>(news => news.PromotionId == promotionId);
        if (player.State.ActiveCrmPromotions.GetCrmPromotionById(promotionId) is not { } promotion) return;
        player.Change(s => s.ActiveCrmPromotions).Remove(promotion);
        if (promotion.Content is CrmContentInboxMessageWithRewards { RewardsCollected: false } letter)
            foreach (var present in letter.Rewards) Prizes.Send(player, present, WaitingRewardType.GIFT);
        foreach (var package in new CrmPromotionList { promotion }.GetPackages())
            if (player.State.PackageLimitList.ContainsKey(package.Id)) player.RemoveItem(s => s.PackageLimitList, package.Id);
    }
}
