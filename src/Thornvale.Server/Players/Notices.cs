namespace Thornvale.Server.Players;

/// <summary>What a player is to hear of. His client shows it and then has it removed.</summary>
public static class Notices
{
    public static void Notify(this PlayerRequest player, InGameNotificationDetails details, int priority = 0, bool important = false) =>
        player.AddItem(s => s.NotificationCollection, id => new() { Id = id, Priority = priority, Important = important, Details = details });

    /// <summary>There is something new at a place. Whoever has not looked since the last time hears no more of it.</summary>
    public static void NotifyOnce(this PlayerRequest player, NotificationType news)
    {
        if (!player.State.NotificationCollection.Has(news)) player.Notify(new InGameNotificationDetails { Type = news });
    }

    /// <summary>Takes back what is no longer true.</summary>
    public static void Withdraw<T>(this PlayerRequest player, Func<T, bool> which) where T : InGameNotificationDetails
    {
        foreach (var notice in player.State.NotificationCollection.AllItems.Where(notice => notice.Details is T details && which(details)))
            player.RemoveItem(s => s.NotificationCollection, notice.Id);
    }
}
