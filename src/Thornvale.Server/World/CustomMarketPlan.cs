namespace Thornvale.Server.World;

/// <summary>What the market of the merchants sells, where each slot has rules of its own, by custom_market.json.</summary>
public sealed class CustomMarketPlan
{
    /// <summary>So many pieces of a hero whom the player has never met, another one each day.</summary>
    public int HeroShards { get; set; }

    /// <summary>For one of them.</summary>
    public Dictionary<CreatureRarity, Price> HeroShardCosts { get; set; } = [];

    /// <summary>A piece of gear of each rarity, another one each day.</summary>
    public Dictionary<CreatureRarity, Price> GearCosts { get; set; } = [];

    /// <summary>For a week.</summary>
    public List<Ware> Goods { get; set; } = [];

    /// <summary>Always, for those who have what they cost.</summary>
    public List<Ware> ForMedals { get; set; } = [];

    public sealed class Ware
    {
        public RewardItem Item { get; set; } = new();

        /// <summary>For all of it.</summary>
        public Price Cost { get; set; }
        public int Limit { get; set; }
    }
}
