using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.Offers;

/// <summary>Gives with a purchase in the store what has been promised for it. The promotion stays until the player has seen that.</summary>
public sealed class PurchaseBonus(Prizes prizes)
{
    const string Claimed = "FirstPurchaseOfferClaimed";

    public void Give(PlayerRequest player)
    {
        foreach (var promotion in player.State.ActiveCrmPromotions.GetByContentType<FirstPurchaseOfferContent>(bonus => !bonus.IsClaimed))
        {
            player.Change(s => s.ActiveCrmPromotions);
            var bonus = (FirstPurchaseOfferContent)promotion.Content;
            (promotion.Type, bonus.IsClaimed) = (Claimed, true);
            prizes.Give(player, bonus.Items);
            player.Notify(new CrmPromotionNotificationDetails { Type = NotificationType.FIRST_PURCHASE_REWARD, PromotionId = promotion.PromotionId },
                important: true);
        }
    }
}
