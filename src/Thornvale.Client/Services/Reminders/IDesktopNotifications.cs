namespace Thornvale.Client.Services.Reminders;

/// <param name="Picture">The name of a sprite.</param>
/// <param name="Data">JSON for whoever handles the click.</param>
public sealed record DesktopNotification(string Title, string Text, string Picture, DateTime FireTime, string Data);

/// <summary>The desktop's own notifications.</summary>
public interface IDesktopNotifications
{
    /// <summary>Whether there is a service that shows them.</summary>
    bool Enabled { get; }
    /// <summary>Ends when the player has clicked it, with true, or when it is gone.</summary>
    Task<bool> Show(DesktopNotification notification, CancellationToken cancel);
}
