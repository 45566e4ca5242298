using Newtonsoft.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>After how many openings the server grants a hero of a rarity, as the altar tells the player.</summary>
public class MercySystemConfig : List<MercySystemConfig.Item>
{
    public class Item
    {
        public string ScrollId { get; set; } = "";
        public CreatureRarity Rarity { get; set; }
        public int Threshold { get; set; }
    }
}

/// <summary>The summons of events, which share one pity counter.</summary>
public class SpecialGachaConfigs : ConfigTables
{
    public List<SpecialGachaConfig> Gachas { get; set; } = [];

    [JsonProperty("Pity")]
    public Pity? PityConfig { get; set; }
}

public class SpecialGachaConfig
{
    public string Id { get; set; } = "";
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public string[] Heroes { get; set; } = [];
    public Dictionary<CreatureRarity, float> HeroesProbabilities { get; set; } = [];
    public Price OpenCost { get; set; }
}

public class WishlistConfig : ConfigTables
{
    /// <summary>The price of a wish, by the hero's rarity.</summary>
    public Dictionary<CreatureRarity, Price> Prices { get; set; } = [];
    public Dictionary<CreatureRarity, int> PityCountLimits { get; set; } = [];
}

/// <summary>The shards that make up heroes.</summary>
public class ShardsConfig : List<ShardConfig>;

public class ShardConfig
{
    public string ItemId { get; set; } = "";
    public int RequiredPieces { get; set; }
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }

    /// <summary>Without any time the shard is always available.</summary>
    public bool IsAvailable(long currentTime) =>
        StartTimestamp == 0 && EndTimestamp == 0 || StartTimestamp <= currentTime && currentTime < EndTimestamp;
}

/// <summary>What needless shards are worth.</summary>
public class ShardsConversionFactorsConfig : List<ShardConversionFactorConfig>;

public class ShardConversionFactorConfig
{
    public CreatureRarity Rarity { get; set; }
    public string Currency { get; set; } = "";
    public int Factor { get; set; }
}
