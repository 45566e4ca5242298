using Thornvale.Core.Shared;

namespace Thornvale.Core.Model.Config;

/// <summary>The maps behind the portal. They come in a document of their own, with names of its own style.</summary>
public class PortalWorldMapsConfig
{
    [JsonProperty("maps")] public Dictionary<string, PortalWorldMapConfig> Maps { get; set; } = [];

    [JsonProperty("last_map_id")] public string LastMapId { get; set; } = "";

    public PortalWorldMapConfig this[string mapId] => Maps[mapId];
}

public class PortalWorldMapConfig
{
    [JsonProperty("name")] public string Name { get; set; } = "";

    [JsonProperty("center_hex_name")] public string CenterHexName { get; set; } = "";

    [JsonProperty("bundle_name")] public string BundleName { get; set; } = "";

    [JsonProperty("starting_hex_name")] public string StartingHexName { get; set; } = "";

    [JsonProperty("tiles")] public List<PortalMapTileConfig> Tiles { get; set; } = [];
}

public class PortalMapTileConfig
{
    [JsonProperty("name")] public string Name { get; set; } = "";

    [JsonProperty("axial")] public Axial Axial { get; set; }

    [JsonProperty("sprite")] public string Sprite { get; set; } = "";

    [JsonProperty("details")] public List<PortalMapTileDetailConfig> Details { get; set; } = [];

    [JsonProperty("field_type")] public FieldType Type { get; set; }

    [JsonProperty("battle_id")] public string BattleId { get; set; } = "";

    [JsonProperty("flip_x")] public bool FlipX { get; set; }

    public enum FieldType
    {
        EMPTY,
        IMPASSABLE,
        BATTLE,
        PREV_MAP,
        NEXT_MAP,
        REWARD,
    }
}

public class PortalMapTileDetailConfig
{
    public string Name { get; set; } = "";
    public string Sprite { get; set; } = "";
    public SerializableVector2 Position { get; set; }
    public SerializableVector3 Scale { get; set; } = new(1, 1, 1);
}
