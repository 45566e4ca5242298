namespace Thornvale.Core.Model.Config;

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
