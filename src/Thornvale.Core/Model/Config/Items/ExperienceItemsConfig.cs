namespace Thornvale.Core.Model.Config;

/// <summary>The potions that feed heroes.</summary>
public class ExperienceItemsConfig : List<ItemConfig>
{
    /// <summary>A test potion that players are never offered.</summary>
    public const string DebugShardId = "koks";

    public List<ItemConfig> GetAllAvailable() => FindAll(item => item.Name != DebugShardId);

    public ItemConfig? GetConfigByName(string name) => Find(item => item.Name == name);
}

public class ItemConfig
{
    public string Name { get; set; } = "";
    public TileColor Color { get; set; }

    /// <summary>What the potion gives to a hero of its own colour, and to any other.</summary>
    public int ExperienceSameColor { get; set; }
    public int ExperienceDifferentColor { get; set; }
}
