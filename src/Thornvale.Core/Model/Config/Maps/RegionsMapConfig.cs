using System.Runtime.Serialization;

namespace Thornvale.Core.Model.Config;

/// <summary>The regions of the campaign in their order.</summary>
public class RegionsMapConfig : List<RegionConfig>
{
    public void AddRegion(RegionConfig region) => Add(region);

    public RegionConfig? GetRegion(string mapId) => Find(region => region.MapId == mapId);

    [OnDeserialized]
    void DropMissingRegions(StreamingContext context) => RemoveAll(region => region == null);
}

public class RegionConfig
{
    /// <summary>The id of the region's map.</summary>
    public string MapId { get; set; } = "";

    /// <summary>The gear sets and the star dust that drop in the region.</summary>
    public string[] GearSets { get; set; } = [];
    public string[] StarDusts { get; set; } = [];
    public Price UnlockPrice { get; set; }
    public long UnlockTime { get; set; }
}
