namespace Thornvale.Core.Model.Config;

/// <summary>The experience that a hero gains by consuming another, by the ascension of the consumed one.</summary>
public class UpgradeBurnXpPrizeConfig : List<UpgradeBurnXpPrize>
{
    public int GetBurnXpForAscensionAndLevel(int ascension, int level, bool sameColor)
    {
        var prize = Find(entry => entry.Ascension == ascension)?.UpgradePrize.Find(entry => entry.Level == level);
        return (sameColor ? prize?.ExperienceSameColor : prize?.Experience) ?? 0;
    }
}

public class UpgradeBurnXpPrize
{
    public int Ascension { get; set; }
    public int UpgradeCoinCost { get; set; }
    public List<BurnPrize> UpgradePrize { get; set; } = [];
}

public class BurnPrize
{
    public int ExperienceSameColor { get; set; }
    public int Experience { get; set; }

    /// <summary>The level of the consumed hero.</summary>
    public int Level { get; set; }
}
