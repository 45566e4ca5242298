using Thornvale.Core.Shared;

namespace Thornvale.Core.Model.Config;

public class HexMapTileConfig
{
    /// <summary>Unique on its map.</summary>
    public string Name { get; set; } = "";
    public Axial Axial { get; set; }
    public FieldType Type { get; set; }
    public string Sprite { get; set; } = "";
    public List<HexMapTileDetailConfig> Details { get; set; } = [];

    /// <summary>The battle or other action that the tile starts.</summary>
    public string ActionId { get; set; } = "";
    public List<string> Tags { get; set; } = [];

    public enum FieldType
    {
        Empty,
        Battle,
        Exploration,
        Functional,
        Impassable,
        Adventure,
        OpenRegion,
        UnlockContent,
    }
}

/// <summary>A decoration drawn on a tile.</summary>
public class HexMapTileDetailConfig
{
    public string Sprite { get; set; } = "";
    public SerializableVector2 Position { get; set; }
    public SerializableVector3 Scale { get; set; } = new(1, 1, 1);
}
