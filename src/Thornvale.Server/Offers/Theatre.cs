using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.Offers;

/// <summary>Rewards who has watched a film, once in so many hours, and tells him when the next one is due.</summary>
public sealed class Theatre(Prizes prizes)
{
    /// <returns>False when there is nothing for this film, or not yet.</returns>
    public bool Reward(PlayerRequest player, string packageId)
    {
        var promotion = player.State.ActiveCrmPromotions
            .Find(promotion => promotion.Content is CrmContentRewardedVideoOfferMessage offer && offer.PackageId == packageId);
        if (promotion == null || promotion.GetNextReward() > player.Now) return false;
        var offer = (CrmContentRewardedVideoOfferMessage)promotion.Content;
        player.Change(s => s.ActiveCrmPromotions);
        promotion.SetProgress(OfferProgress.NextReward, player.Now + offer.CooldownDuration);
        player.Withdraw<InGameNotificationDetails>(news => news.Type == NotificationType.THEATRE_VIDEO_AD_AVAILABLE);
        player.Notify(new IapNotificationDetails { Type = NotificationType.REWARDED_AD, Items = prizes.Give(player, offer.Package.Items) });
        return true;
    }

    sealed class Announcement : Renewal
    {
        public override void Renew(PlayerRequest player)
        {
            foreach (var promotion in player.State.ActiveCrmPromotions.GetByContentType<CrmContentRewardedVideoOfferMessage>())
            {
                var next = promotion.GetNextReward();
                if (next > player.Now + ((CrmContentRewardedVideoOfferMessage)promotion.Content).CooldownDuration) // the clock was ahead then
                {
                    player.Change(s => s.ActiveCrmPromotions);
                    promotion.SetProgress(OfferProgress.NextReward, next = player.Now);
                }
                if (next > player.Now || player.Memory<Announced>().Shows.GetValueOrDefault(promotion.PromotionId, -1) == next) continue;
                player.Remember<Announced>().Shows = new() { [promotion.PromotionId] = next };
                player.NotifyOnce(NotificationType.THEATRE_VIDEO_AD_AVAILABLE);
            }
        }
    }

    /// <summary>By promotion, since when the film waits of which the player has been told.</summary>
    [StoredAs("Announced")]
    sealed class Announced
    {
        public Dictionary<int, long> Shows { get; set; } = [];
    }
}
