namespace Thornvale.Core.Model.Config;

/// <summary>The price of one skill level, by the hero's rarity.</summary>
public class SkillsLevelsPricesConfig : List<SkillLevelPrice>
{
    public Price GetPriceForRarity(CreatureRarity rarity) => Find(entry => entry.Rarity == rarity)?.Price ?? default;
}

public class SkillLevelPrice
{
    public CreatureRarity Rarity { get; set; }
    public Price Price { get; set; }
}
