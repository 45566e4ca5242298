using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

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

/// <summary>The ascension level that an item belongs to.</summary>
public class AscensionItemsConfig : List<AscensionItemConfig>
{
    public AscensionItemConfig? GetConfigByName(string name) => Find(item => item.Name == name);
}

public class AscensionItemConfig
{
    public string Name { get; set; } = "";
    public int Ascension { get; set; }
}

public class ResourcesWithStarsConfig : List<ResourceWithStarsConfig>
{
    public ResourceWithStarsConfig? GetConfigByName(string name) => Find(item => item.Name == name);
}

public class ResourceWithStarsConfig
{
    public string Name { get; set; } = "";
    public int Stars { get; set; }
}

public class ChestsRarityConfig : List<ChestRarity>
{
    public CreatureRarity GetRarity(string chestId) => Find(chest => chest.ChestId == chestId)?.Rarity ?? CreatureRarity.UNDEFINED;
}

public class ChestRarity
{
    public string ChestId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
}

/// <summary>Bundles of rewards that features look up by a fixed name.</summary>
public class NamedRewardsConfig : Dictionary<string, NamedRewardConfig>;

public class NamedRewardConfig
{
    public RewardItem[] Rewards { get; set; } = [];
}
