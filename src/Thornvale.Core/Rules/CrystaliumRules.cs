namespace Thornvale.Core.Rules;

/// <summary>What levels of the crystalium give and cost. All statistics and colours share the prices.</summary>
public static class CrystaliumRules
{
    const string Free = "gold";

    public static int GetLevel(this CrystaliumState state, Statistics statistic, TileColor color) => state.GetItem(statistic)?.GetLevel(color) ?? 0;

    public static int GetMaxLevel(this CrystaliumConfig config, Statistics statistic) => Find(config, statistic)?.Modification.Length ?? 0;

    /// <summary>The bonus of a level. Beyond the highest one it stays as it is.</summary>
    public static int GetModifier(this CrystaliumConfig config, Statistics statistic, int level) =>
        level > 0 && Find(config, statistic)?.Modification is { Length: > 0 } bonuses ? bonuses[Math.Min(level, bonuses.Length) - 1] : 0;

    /// <summary>What leads on from a level. Beyond the list all cost as much as the last one.</summary>
    public static Price GetLevelUpCost(this CrystaliumConfig config, int level) =>
        config.LevelUpCost.Count == 0 ? new(0, Free) : config.LevelUpCost[Math.Clamp(level, 0, config.LevelUpCost.Count - 1)];

    public static Price GetRespecCost(this CrystaliumConfig config, TileColor color) => config.RespecCost.TryGetValue(color, out var price) ? price : new(0, Free);

    /// <summary>Whoever resets a colour gets back what its levels have cost.</summary>
    public static int GetRefund(this CrystaliumConfig config, CrystaliumState state, TileColor color) =>
        state.AllItemsEnumerable.Sum(levels => Enumerable.Range(0, levels.GetLevel(color)).Sum(level => config.GetLevelUpCost(level).Cost));

    static CrystaliumLevelUpInfo? Find(CrystaliumConfig config, Statistics statistic) => config.LevelUp.Find(info => info.Statistics == statistic);
}
