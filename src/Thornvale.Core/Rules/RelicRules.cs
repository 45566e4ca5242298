namespace Thornvale.Core.Rules;

/// <summary>Who may wear which relic. An empty list of restrictions allows everybody.</summary>
public static class RelicRules
{
    /// <summary>Whether the hero is strong enough for relics at all.</summary>
    public static bool CanWearRelics(this RelicsConfig config, Creature hero) => hero.Ascension >= config.MinimumHeroAscension;

    public static bool Suits(this RelicConfig relic, CreatureConfig hero) =>
        Allows(relic.ClassRestrictions, hero.Class) && Allows(relic.ColorRestrictions, hero.Color) && Allows(relic.FactionRestrictions, hero.Faction);

    public static bool Allows<T>(IReadOnlyCollection<T> restrictions, T value) => restrictions.Count == 0 || restrictions.Contains(value);

    /// <returns>Nothing when there is no higher level.</returns>
    public static Price? GetUpgradePrice(this RelicsLevelCostConfig config, CreatureRarity rarity, int level) =>
        config.RelicsLevels.Find(entry => entry.Rarity == rarity && entry.Level == level + 1)?.Cost;

    /// <returns>Nothing for a relic that no merchant wants.</returns>
    public static RewardItem? GetReward(this RelicsSellRewardConfig config, CreatureRarity rarity, int level) =>
        config.Rewards.Find(entry => entry.Rarity == rarity && entry.Level == level)?.Reward;
}
