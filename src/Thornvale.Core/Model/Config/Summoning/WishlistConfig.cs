namespace Thornvale.Core.Model.Config;

public class WishlistConfig : ConfigTables
{
    /// <summary>The price of a wish, by the hero's rarity.</summary>
    public Dictionary<CreatureRarity, Price> Prices { get; set; } = [];
    public Dictionary<CreatureRarity, int> PityCountLimits { get; set; } = [];
}
