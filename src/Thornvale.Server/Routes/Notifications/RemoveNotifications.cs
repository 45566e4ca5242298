using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Notifications;

/// <summary>The player has heard of it. What is gone already does no harm.</summary>
sealed class RemoveNotifications : Route<RemoveNotificationsRequest>
{
    protected override void Handle(PlayerRequest player, RemoveNotificationsRequest request)
    {
        foreach (var id in request.Ids) player.RemoveItem(s => s.NotificationCollection, id);
    }
}
