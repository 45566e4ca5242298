using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Services.Notifications;

/// <summary>Tells on any screen what the player has bought, or has received for a film.</summary>
public sealed class ToastNotificationsManager(InGameNotificationsService notifications, ToastMessageCreator toasts) : IInGameNotificationHandler, IInitialize
{
    bool _isEnabled;

    public IReadOnlyList<NotificationType> HandledNotificationTypes { get; } = [NotificationType.IN_APP_PURCHASE, NotificationType.REWARDED_AD];
    public bool IsHandlerResponsibleForNotifClearing => true;

    public void Initialize() => notifications.RegisterHandler(this);

    /// <summary>The game has begun.</summary>
    public void Enable() => _isEnabled = true;

    public Task PrepareNotification(InGameNotification notification) => Task.CompletedTask;
    public bool CanShowNotification(InGameNotification notification) => _isEnabled;

    public Task ShowNotification(InGameNotification notification)
    {
        notifications.ClearNotification(notification);
        return toasts.CreateRewardAddToastAsync(((IapNotificationDetails)notification.Details).Items);
    }
}
