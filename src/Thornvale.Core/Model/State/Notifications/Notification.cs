namespace Thornvale.Core.Model.State;

/// <summary>Something that the player should hear of.</summary>
public class Notification
{
    public int Id { get; set; }
    /// <summary>The higher is shown first, but important ones come before all others.</summary>
    public int Priority { get; set; }
    public bool Important { get; set; }
    public InGameNotificationDetails Details { get; set; } = new();
}
