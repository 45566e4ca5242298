using Thornvale.Core.Shared;

namespace Thornvale.Core.Model.Config;

/// <summary>The map on which two guilds fight.</summary>
public class GuildWarMapConfig : ConfigTables
{
    public string CenterHexName { get; set; } = "";
    public List<GuildWarMapTileConfig> Tiles { get; set; } = [];
}

/// <summary>A null keeps what a member of the tile holds, and a member without a value is not written.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public class GuildWarMapTileConfig
{
    public string Name { get; set; } = "";
    public Axial Axial { get; set; }

    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public FieldType Type { get; set; }
    public string? Sprite { get; set; }

    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool FlipX { get; set; }

    /// <summary>The picture on each side of the war.</summary>
    public string? SpriteBlue { get; set; }
    public string? SpriteRed { get; set; }

    /// <summary>The field that guilds fight for on this tile.</summary>
    public string? FieldId { get; set; }
    public List<DetailConfig> Details { get; set; } = [];

    [JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
    public class DetailConfig
    {
        public string? Sprite { get; set; }
        public string? SpriteBlue { get; set; }
        public string? SpriteRed { get; set; }
        public SerializableVector2 Position { get; set; }

        [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
        public SerializableVector3 Scale { get; set; } = new(1, 1, 1);
    }

    public enum FieldType
    {
        EMPTY,
        INTERACTABLE,
        INTERACTABLE_OPPOSITE,
    }
}
