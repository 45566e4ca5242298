namespace Thornvale.Server.Trade;

static class MarketNotices
{
    /// <summary>A market has new goods. Who can't go there yet hears nothing.</summary>
    public static void NotifyMarket(this PlayerRequest player, NotificationType news)
    {
        if (player.State.OnBoardProgress.IsUnlocked(ContentType.MARKET)) player.NotifyOnce(news);
    }
}
