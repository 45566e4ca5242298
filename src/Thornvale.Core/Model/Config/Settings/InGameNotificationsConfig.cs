namespace Thornvale.Core.Model.Config;

/// <summary>When promotions that pop up one after the other are muted.</summary>
public class InGameNotificationsConfig
{
    public long CrmMuteTimeInSeconds { get; set; }
    public long CrmPromotionsInRowToNeededToMute { get; set; }
}
