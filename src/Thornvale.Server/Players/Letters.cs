using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

static class Letters
{
    /// <summary>Puts a message into the player's inbox, and shows it as soon as he has time.</summary>
    /// <param name="push">The route on which he hears of it at once.</param>
    public static void Write(this PlayerRequest player, string push, DeveloperMessageDetails details)
    {
        var message = new DeveloperMessage { Id = player.NewId(), Timestamp = player.Now, Details = details };
        player.Change(s => s.InboxMessages).Messages.Add(message);
        player.Notify(new NewsNotificationDetails { Type = NotificationType.NEWS, NewsId = message.Id });
        player.Tell(player.PlayerId, push);
    }
}
