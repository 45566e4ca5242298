namespace Thornvale.Social.PathOfDestiny;

/// <summary>Announces a new terrace as soon as the player looks at the Path.</summary>
public sealed class PodNotificationManager : IInGameNotificationHandler
{
    const string _NIGHTMARE_COLOR = "#0E87AE", _HELL_COLOR = "#7C3141", _INFERNO_COLOR = "#6F4123";

    readonly ToastManager2 _toasts;
    readonly InGameNotificationsService _notifications;
    bool _isEnabled;

    public PodNotificationManager(ToastManager2 toasts, InGameNotificationsService notifications)
    {
        (_toasts, _notifications) = (toasts, notifications);
        notifications.RegisterHandler(this);
    }

    public IReadOnlyList<NotificationType> HandledNotificationTypes => [NotificationType.PATH_OF_DESTINY_DIFFICULTY_UNLOCK];
    public bool IsHandlerResponsibleForNotifClearing => false;

    public Task PrepareNotification(InGameNotification notification) => Task.CompletedTask;
    public bool CanShowNotification(InGameNotification notification) => _isEnabled;

    public Task ShowNotification(InGameNotification notification)
    {
        var toast = (notification.Details as UnlockedPathOfDestinyDifficultyNotificationDetails)?.Tier switch
        {
            PodTier.NIGHTMARE => new ColoredToast { Description = "path_of_destiny.unlock_nightmare.toast", ColorHex = _NIGHTMARE_COLOR },
            PodTier.HELL => new ColoredToast { Description = "path_of_destiny.unlock_hell.toast", ColorHex = _HELL_COLOR },
            PodTier.INFERNO => new ColoredToast { Description = "path_of_destiny.unlock_inferno.toast", ColorHex = _INFERNO_COLOR },
            _ => null,
        };
        if (toast != null) _toasts.Show(toast);
        return Task.CompletedTask;
    }

    public void Enable()
    {
        _isEnabled = true;
        Update();
    }

    public void Disable() => _isEnabled = false;

    public void Update()
    {
        if (_isEnabled) _notifications.TriggerNotifications();
    }
}
