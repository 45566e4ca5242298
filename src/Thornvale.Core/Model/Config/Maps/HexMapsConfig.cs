namespace Thornvale.Core.Model.Config;

public class HexMapsConfig : ConfigTables
{
    readonly TableIndex<string, HexMapConfig> _byId = new(map => map.Id);

    public List<HexMapConfig> HexMaps { get; set; } = [];

    public HexMapConfig? GetHexMapConfig(string? id) => _byId.Find(HexMaps, id);
}
