namespace Thornvale.Core.Rules;

/// <summary>Whether a hero may use so much material.</summary>
public enum CanSpentPointsActionType { CAN_SPENT, NOT_ENOUGH_ASCENSION, NOT_ENOUGH_AWAKENING }

/// <summary>What grows in the skill trees of heroes, and the blood stars that it earns them.</summary>
public static class SkillTreeRules
{
    public const string Material = "skill_tree_material";

    /// <summary>The passive ability that a place of a tree teaches.</summary>
    public static string GetAbility(string treeId, int place) => $"{treeId}_{place}";

    /// <summary>The hero's progress in a tree, or nothing before he has begun with it.</summary>
    public static SkillTree? GetSkillTree(this Creature hero, string treeId) => hero.SkillTrees.FirstOrDefault(tree => tree.Id == treeId);

    /// <summary>Abilities are learnt when the statistic is complete, and each opens the way to the next ones.</summary>
    public static bool CanUnlock(this HeroSkillTreeConfig config, SkillTree? tree, int place) =>
        tree?.MainStatLevel >= config.MaxStatLevel && !tree.OwnedNodes.Contains(place)
        && config.AllNodes[place].RequiredNodesToUnlock is var before && (before.Count == 0 || before.Any(tree.OwnedNodes.Contains));

    /// <summary>The material that the hero's trees have taken. Trees that are gone don't count.</summary>
    public static int GetSpentPoints(this Creature hero, IEnumerable<HeroSkillTreeConfig> configs) => hero.SkillTrees.Sum(tree =>
        configs.FirstOrDefault(config => config.Id == tree.Id) is not { } config ? 0
        : config.MainStatsUpgrades.Take(tree.MainStatLevel)
            .Sum(level => level.UpgradeCost) + tree.OwnedNodes.Sum(place => config.AllNodes.ElementAtOrDefault(place)?.UnlockCost ?? 0));

    public static int GetBloodStars(this GlobalHeroSkillTreeConfig config, int spent) => config.BloodStarUpgradeThresholds.Count(threshold => spent >= threshold);

    /// <summary>A blood star needs an ascension and an awakening of its own.</summary>
    /// <param name="total">What would be spent then.</param>
    public static CanSpentPointsActionType CanSpend(this GlobalHeroSkillTreeConfig config, int total, int ascension, int awakening, int bloodStars)
    {
        int earned = config.BloodStarUpgradeThresholds.FindIndex(Math.Min(bloodStars, config.BloodStarUpgradeThresholds.Count), threshold => total >= threshold);
        return earned < 0 ? CanSpentPointsActionType.CAN_SPENT
            : ascension <= bloodStars ? CanSpentPointsActionType.NOT_ENOUGH_ASCENSION
            : awakening <= earned ? CanSpentPointsActionType.NOT_ENOUGH_AWAKENING
            : CanSpentPointsActionType.CAN_SPENT;
    }

    /// <summary>What a hero, or an item in his place, gives to another one like him.</summary>
    public static int GetSacrificePoints(this GlobalHeroSkillTreeConfig config, CreatureRarity rarity) =>
        config.SacrificeRarityPointsRules.Find(rule => rule.Rarity == rarity)?.Points ?? 0;
}
