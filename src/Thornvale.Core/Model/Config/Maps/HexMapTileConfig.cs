using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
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

    [JsonConverter(typeof(StringOptionalEnumConverter<FieldType>))]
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

public class HexMapRowConfig
{
    public List<HexMapTileConfig> Tiles { get; set; } = [];
}

/// <summary>The tags of tiles that the client knows.</summary>
public static class TileTags
{
    public const string ContentFinished = "ContentFinished";
    public const string UnlockQuest = "UnlockQuest";
    public const string UnlockArena = "UnlockArena";
    public const string UnlockGuild = "UnlockGuild";
    public const string UnlockMarket = "UnlockMarket";
    public const string UnlockDungeon1 = "UnlockDungeon1";
    public const string UnlockDungeon2 = "UnlockDungeon2";
    public const string UnlockDungeon3 = "UnlockDungeon3";
    public const string UnlockPvP = "UnlockPvP";
    public const string UnlockCrystalium = "UnlockCrystalium";
    public const string UnlockAwakening = "UnlockAwakening";
    public const string UnlockDragons = "UnlockDragons";
}
