namespace Thornvale.Client.Services.Notifications;

/// <summary>A notification that waits for its moment.</summary>
public sealed class InGameNotification(int id, InGameNotificationDetails details, bool isImportant, bool fromGamestate)
{
    public int Id => id;
    public InGameNotificationDetails Details => details;
    /// <summary>It is shown also when many others have been.</summary>
    public bool IsImportant => isImportant;
    /// <summary>The server has sent it, and wants to hear when it is done with.</summary>
    public bool FromGamestate => fromGamestate;
    public IInGameNotificationHandler? Handler { get; set; }
    public bool IsReadyToShow { get; set; }
    public bool Shown { get; set; }

    public bool CanShow() => IsReadyToShow && Handler?.CanShowNotification(this) == true;
}
