using Thornvale.Server.Quests;

namespace Thornvale.Server.Trade;

/// <summary>Marks the way to the shop as long as something there costs nothing.</summary>
sealed class FreeGoods : Tally
{
    public override void Count(PlayerRequest player)
    {
        var waits = player.Config.MarketPackagesConfig.Exists(package => package.Cost == 0
            && (player.State.PackageLimitList.GetItem(package.Id)?.Available ?? package.Limits?.Available) > 0);
        if (waits == player.State.NotificationCollection.CheckNotification<CrmPromotionNotificationDetails>(IsIt)) return;
        if (waits) player.Notify(new CrmPromotionNotificationDetails { Type = NotificationType.FREE_CRM_PROMOTION });
        else player.Withdraw<CrmPromotionNotificationDetails>(IsIt);
    }

    /// <summary>It is about no promotion.</summary>
    static bool IsIt(CrmPromotionNotificationDetails news) => news is { Type: NotificationType.FREE_CRM_PROMOTION, PromotionId: 0 };
}
