namespace Thornvale.Client.Services.Notifications;

/// <summary>Shows the notifications of certain types. It registers with <see cref="InGameNotificationsService"/>.</summary>
public interface IInGameNotificationHandler
{
    IReadOnlyList<NotificationType> HandledNotificationTypes { get; }

    /// <summary>Loads what the notification needs before it may be shown.</summary>
    Task PrepareNotification(InGameNotification notification);

    /// <summary>Whether now is the time; asked again and again until it is.</summary>
    bool CanShowNotification(InGameNotification notification);

    /// <summary>Ends when the player is done with it.</summary>
    Task ShowNotification(InGameNotification notification);

    /// <summary>It clears its notifications itself, perhaps before the player has seen them to the end.</summary>
    bool IsHandlerResponsibleForNotifClearing { get; }
}
