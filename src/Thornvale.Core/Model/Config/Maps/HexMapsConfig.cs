namespace Thornvale.Core.Model.Config;

public class HexMapsConfig : IClearable
{
    readonly TableIndex<string, HexMapConfig> _byId = new(map => map.Id);

    public List<HexMapConfig> HexMaps { get; set; } = [];

    public HexMapConfig? GetHexMapConfig(string? id) => _byId.Find(HexMaps, id);

    public void Clear() => HexMaps.Clear();
}
