/*
 * Leads to a stat's numbers in two steps: GetStatConfig picks the stat, then
 * GetStatConfigForAscension picks its row. Either step may give null, so callers must check both.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>The values of each gear stat by ascension.</summary>
public class GearStatsConfig : List<StatConfig>
{
    /// <summary>
    /// StatModifier is a record, so == compares type and statistic by value; a modifier made
    /// elsewhere matches, too.
    /// </summary>
    public StatConfig? GetStatConfig(StatModifier modifier) => Find(stat => stat.StatModification == modifier);
}

public class StatConfig
{
    public StatModifier StatModification { get; set; } = new();
    public List<StatParameters> Stats { get; set; } = [];

    public StatParameters? GetStatConfigForAscension(int i) => Stats.Find(parameters => parameters.Ascension == i);
}

public class StatParameters
{
    public int Ascension { get; set; }
    public int BaseMain { get; set; }
    public int BaseSub { get; set; }

    /// <summary>What the main stat gains with each gear level.</summary>
    public int IncreaseBase { get; set; }
    public SubstatIncrease IncreaseSub { get; set; } = new();
    public int MaxMain { get; set; }
}

public class SubstatIncrease
{
    public int Max { get; set; }
    public int Min { get; set; }
}
