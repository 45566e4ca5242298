using Thornvale.Core.Shared;

namespace Thornvale.Core.Model.Config;

/// <summary>The map of the home screen.</summary>
public class LobbyMapConfig : ConfigTables
{
    public string CenterHexName { get; set; } = "";
    public List<LobbyMapTileConfig> Tiles { get; set; } = [];
    public string PlaceholderSprite { get; set; } = "Temperate_Plains_1";

    /// <summary>The asset bundle that holds the map's pictures.</summary>
    public string BundleName { get; set; } = "";

    public LobbyMapTileConfig? GetHexTileConfig(string hexName) => Tiles.Find(tile => tile.Name == hexName);
}

public class LobbyMapTileConfig
{
    public string Name { get; set; } = "";
    public Axial Axial { get; set; }

    /// <summary>Names what a click on the tile opens. Nothing for scenery.</summary>
    public string Type { get; set; } = "";

    /// <summary>The tile shows neither label nor lock.</summary>
    public bool HideOverlays { get; set; }
    public string Sprite { get; set; } = "";
    public List<HexMapTileDetailConfig> Details { get; set; } = [];
    public bool FlipX { get; set; }
    public SerializableVector2 LabelPosition { get; set; }
    public SerializableVector2 LockIconPosition { get; set; }
    public string ParentTile { get; set; } = "";
    public List<string> ChildTiles { get; set; } = [];
    public bool IsDetailClickable { get; set; }
}
