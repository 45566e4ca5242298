namespace Thornvale.Core.Shared;

/// <summary>What the window about a locked or newly unlocked feature says. The titles and the description are text keys.</summary>
public class FeatureAvailabilityData
{
    public string MainTitleLocked1 { get; set; } = "";
    public string MainTitleLocked2 { get; set; } = "";
    public string AuxTitleLocked { get; set; } = "";
    public string MainTitleUnlocked { get; set; } = "";
    public string Description { get; set; } = "";

    /// <summary>The content that the unlock is about, and the one to go to.</summary>
    public string ContentType { get; set; } = "";
    public string TargetContentType { get; set; } = "";
}
