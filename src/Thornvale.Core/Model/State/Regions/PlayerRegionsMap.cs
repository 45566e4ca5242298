using System.Collections;

namespace Thornvale.Core.Model.State;

/// <summary>The regions of one difficulty.</summary>
[JsonConverter(typeof(PlayerRegionsMapConverter))]
public class PlayerRegionsMap : IEnumerable<Region>
{
    List<Region> _regions = [];

    public void SetRegions(List<Region> regions) => _regions = regions;
    public Region? GetRegion(string mapId) => _regions.Find(region => region.Config == mapId);
    public IEnumerator<Region> GetEnumerator() => _regions.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public class NormalRegionsMap : PlayerRegionsMap;

public class HardRegionsMap : PlayerRegionsMap;

public class BrutalRegionsMap : PlayerRegionsMap;

public class InfernoRegionsMap : PlayerRegionsMap;

sealed class PlayerRegionsMapConverter : PartConverter<PlayerRegionsMap, List<Region>>
{
    protected override void Fill(PlayerRegionsMap part, List<Region> json) => part.SetRegions(json);
    protected override List<Region> ToJson(PlayerRegionsMap part) => [.. part];
}
