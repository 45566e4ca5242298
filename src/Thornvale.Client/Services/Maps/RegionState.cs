namespace Thornvale.Client.Services.Maps;

/// <summary>A region as a map shows it: the lock may lag behind the region's own until its opening was shown.</summary>
public sealed class RegionState
{
    public Region Region { get; set; } = new();
    public RegionsLockStatus RegionsLockStatus { get; set; }
}
