namespace Thornvale.Core.Rules;

/// <summary>How pieces of gear grow.</summary>
public static class GearLevels
{
    /// <summary>The levels at which a statistic beside the main one opens or, when all up to it are open, one of them rises.</summary>
    public static IReadOnlyList<int> SubStats => _subStats;
    static readonly int[] _subStats = [3, 6, 9, 12];

    /// <returns>The place of the statistic that opens or may rise at a level; -1 for none.</returns>
    public static int GetSubStatAt(int level) => Array.IndexOf(_subStats, level);

    /// <summary>What the main statistic gives at a level. The last step counts double.</summary>
    public static int GetMainValue(this GearStatsConfig config, Gear gear, int level, int maxLevel) => config.GetStatParameters(gear.MainStat, gear.Stars) switch
    {
        null => (int)gear.MainStat.Value,
        var values => level >= maxLevel ? values.MaxMain : values.BaseMain + values.IncreaseBase * level,
    };

    public static StatParameters? GetStatParameters(this GearStatsConfig config, StatisticsModification stat, int stars) =>
        config.GetStatConfig(new() { ModificationType = stat.ModificationType, Statistics = stat.Statistics })?.GetStatConfigForAscension(stars);
}
