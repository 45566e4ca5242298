/*
 * Holds the event summons as plain data: each gacha carries its own time window, heroes, rarity
 * probabilities and cost, while the pity settings sit once beside the list.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>The summons of events, which share one pity counter.</summary>
public class SpecialGachaConfigs : ConfigTables
{
    public List<SpecialGachaConfig> Gachas { get; set; } = [];

    [JsonProperty("Pity")] public Pity? PityConfig { get; set; }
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
