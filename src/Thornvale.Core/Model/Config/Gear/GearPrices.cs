namespace Thornvale.Core.Model.Config;

public class GearPriceConfig : List<GearPrice>
{
    /// <summary>Nothing for a piece that no merchant wants.</summary>
    public int? GetPrice(CreatureRarity rarity, int stars) => Find(price => price.Rarity == rarity && price.Star == stars)?.Price;
}

public class GearPrice
{
    public int Star { get; set; }
    public CreatureRarity Rarity { get; set; }
    public int Price { get; set; }
}

/// <summary>What it costs to take a piece of gear off a hero, by star grade.</summary>
public class GearTakeOffCostConfigs : List<GearTakeOffCost>
{
    public int GetCost(int stars) => Find(entry => entry.Star == stars)?.Cost ?? 0;
}

public class GearTakeOffCost
{
    public int Star { get; set; }
    public int Cost { get; set; }
}

public class GearRerollConfig
{
    public int MinimalGearLevelToSubStatReroll { get; set; }
    public Price SubStatRerollCost { get; set; }
}
