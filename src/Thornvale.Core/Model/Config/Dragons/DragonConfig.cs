namespace Thornvale.Core.Model.Config;

/// <summary>A dragon's statistics and the cost of its levels.</summary>
public class DragonConfig
{
    const string Coin = "coin";

    public string DragonConfigId { get; set; } = "";
    public string AppearanceId { get; set; } = "";
    public TileColor Color { get; set; }
    public StatsData BaseStats { get; set; }

    /// <summary>One entry for each level after the first.</summary>
    public LevelData[] ProgressPerLevel { get; set; } = [];

    /// <summary>The statistics at a level; those of the last level for one that is never reached.</summary>
    public StatsData GetStats(int level)
    {
        foreach (var stats in StatsByLevel())
        {
            if (stats.Level == level)
                return stats;
        }
        return StatsByLevel().Last();
    }

    public List<StatsData> GetStatsForAllLevels() => [.. StatsByLevel()];

    public Dictionary<string, int> CostOfLevelUpTo(int level) =>
        Array.FindLast(ProgressPerLevel, entry => entry.StatChanges.Level == level)?.Cost ?? [];

    public int CoinCostOfLevelUpTo(int level) => CostOfLevelUpTo(level).GetValueOrDefault(Coin);

    public List<Price> ItemsCostOfLevelUpTo(int level) =>
        [.. CostOfLevelUpTo(level).Where(cost => cost.Key != Coin).Select(cost => new Price(cost.Value, cost.Key))];

    /// <summary>The first level with that many stars: 0 when the dragon starts with them, none when it never gets them.</summary>
    public int? MinimumLevelForStars(int stars)
    {
        if (stars == BaseStats.Stars)
            return 0;
        var level = 1;
        foreach (var entry in ProgressPerLevel)
        {
            if (entry.StatChanges.Level != 0)
                level = entry.StatChanges.Level;
            if (entry.StatChanges.Stars == stars)
                return level;
        }
        return null;
    }

    public int MaximumLevel() => Array.FindLast(ProgressPerLevel, entry => entry.StatChanges.Level != 0)?.StatChanges.Level ?? 1;

    /// <summary>The skills that the dragon has one after the other.</summary>
    public List<string> AllSkillConfigIds() => Succession(stats => stats.SkillConfigId);

    public List<string> AllPassiveConfigIds1() => Succession(stats => stats.PassiveConfigId1);

    public List<string> AllPassiveConfigIds2() => Succession(stats => stats.PassiveConfigId2);

    IEnumerable<StatsData> StatsByLevel()
    {
        var stats = BaseStats;
        yield return stats;
        foreach (var entry in ProgressPerLevel)
        {
            stats = stats.With(entry.StatChanges);
            yield return stats;
        }
    }

    List<string> Succession(Func<StatsData, string?> idOf)
    {
        var ids = new List<string>();
        foreach (var stats in ProgressPerLevel.Select(entry => entry.StatChanges).Prepend(BaseStats))
        {
            if (idOf(stats) is { Length: > 0 } id && (ids.Count == 0 || ids[^1] != id))
                ids.Add(id);
        }
        return ids;
    }

    [method: JsonConstructor]
    public readonly record struct StatsData(
        int Level,
        int Stars,
        int Attack,
        float CriticalDamageFactor,
        float CriticalRateFactor,
        string? SkillConfigId,
        string? PassiveConfigId1,
        string? PassiveConfigId2)
    {
        /// <summary>These statistics with those that the changes name: zero or an empty text leaves the old value.</summary>
        public StatsData With(StatsData changes) => new(
            changes.Level != 0 ? changes.Level : Level,
            changes.Stars != 0 ? changes.Stars : Stars,
            changes.Attack != 0 ? changes.Attack : Attack,
            changes.CriticalDamageFactor != 0 ? changes.CriticalDamageFactor : CriticalDamageFactor,
            changes.CriticalRateFactor != 0 ? changes.CriticalRateFactor : CriticalRateFactor,
            string.IsNullOrEmpty(changes.SkillConfigId) ? SkillConfigId : changes.SkillConfigId,
            string.IsNullOrEmpty(changes.PassiveConfigId1) ? PassiveConfigId1 : changes.PassiveConfigId1,
            string.IsNullOrEmpty(changes.PassiveConfigId2) ? PassiveConfigId2 : changes.PassiveConfigId2);
    }

    public class LevelData
    {
        public StatsData StatChanges { get; set; }

        /// <summary>The items that the level costs, coins among them.</summary>
        public Dictionary<string, int> Cost { get; set; } = [];
    }
}
