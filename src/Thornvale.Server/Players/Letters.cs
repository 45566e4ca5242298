using Thornvale.Core.Net.Messages;

namespace Thornvale.Server.Players;

static class Letters
{
    /// <summary>Puts a message into the player's inbox, and shows it as soon as he has time.</summary>
    /// <typeparam name="TMessage">By which he hears of it at once.</typeparam>
    public static void Write<TMessage>(this PlayerRequest player, DeveloperMessageDetails details) where TMessage : IKivMessage, new()
    {
        var message = new DeveloperMessage { Id = player.NewId(), Timestamp = player.Now, Details = details };
        player.Change(s => s.InboxMessages).Messages.Add(message);
        player.Notify(new NewsNotificationDetails { Type = NotificationType.NEWS, NewsId = message.Id });
        player.Tell<TMessage>(player.PlayerId);
    }
}
