using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>What a player is to hear of. His client shows it and then has it removed.</summary>
public static class Notices
{
    public static void Notify(this PlayerRequest player, InGameNotificationDetails details, int priority = 0, bool important = false) =>
        player.AddItem(s => s.NotificationCollection, id => new() { Id = id, Priority = priority, Important = important, Details = details });

    /// <summary>Takes back what is no longer true.</summary>
    public static void Withdraw<T>(this PlayerRequest player, Func<T, bool> which) where T : InGameNotificationDetails
    {
        foreach (var notice in player.State.NotificationCollection.AllItems.Where(notice => notice.Details is T details && which(details)))
            player.RemoveItem(s => s.NotificationCollection, notice.Id);
    }
}
