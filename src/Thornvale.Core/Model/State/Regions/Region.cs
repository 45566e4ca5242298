namespace Thornvale.Core.Model.State;

/// <summary>The player's progress in one region of the world.</summary>
public class Region
{
    public string Config { get; set; } = "";
    public float Progress { get; set; }
    public bool Unlocked { get; set; }
    public bool Visited { get; set; }
    public bool BarCollapsed { get; set; }
    public bool UnlockedByPlayer { get; set; }
    public long LastVisitTimestamp { get; set; }
    public int CompletedGrades { get; set; }
    public int TotalGrades { get; set; }
    /// <summary>Both are 0 for a region that is always open.</summary>
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }

    [JsonIgnore]
    public RegionsLockStatus RegionStatus => !Unlocked ? RegionsLockStatus.Locked : Visited ? RegionsLockStatus.Unlocked : RegionsLockStatus.ToUnlock;
}

public enum RegionsLockStatus { Locked, ToUnlock, Unlocked }

public static class RegionExtensions
{
    public static bool IsOpened(this Region region, long currentTime) =>
        region is { StartTimestamp: 0, EndTimestamp: 0 } || region.StartTimestamp <= currentTime && currentTime <= region.EndTimestamp;
}
