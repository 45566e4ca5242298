/*
 * Builds the events for raising, buying, resetting and feeding a hero's skill tree. Four of the
 * five start in OfHero, which creates the named event and adds the fields that describe the hero;
 * the calling method then chains on what its own action needs. The finished event goes back to the
 * caller, and no state is kept here between calls.
 */
namespace Thornvale.Client.Analytics;

/// <summary>The skill trees of heroes, and heroes given away for them.</summary>
public sealed class HeroSkillTreeEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME_PREPARATION)
{
    public enum SkillTreeUpgradeMaxType { MAIN_STAT, TREE_NODE }

    /// <summary>
    /// Completion joins level and maximum with an underscore, so level 3 of 10 goes out as "3_10".
    /// </summary>
    public AnalyticsEvent UpgradeSkillTreeMainStatEvent(Creature hero, CreatureAttribute upgradedAttribute, int currentStatLevel, int maxStatLevel,
        int skillTreeMaterial, int upgradeCost) =>
        OfHero("upgrade_hero_stat", hero).AddParam("Main_attribute", upgradedAttribute).AddParam("Completion", $"{currentStatLevel}_{maxStatLevel}")
            .AddParam("Skill_tree_material", skillTreeMaterial).AddParam("Cost", upgradeCost);

    /// <summary>
    /// Completion counts nodes here rather than stat levels: 4 owned of 20 gives "4_20".
    /// </summary>
    public AnalyticsEvent BuySkillNodeEvent(Creature hero, CreatureAttribute mainAttribute, string nodeId, string iconId, string passiveAbilityId,
        int skillTreeMaterial, int ownedNodes, int maxNodes, int buyCost) =>
        OfHero("upgrade_hero_skill_tree", hero).AddParam("Main_attribute", mainAttribute).AddParam("Node_id", nodeId).AddParam("Icon", iconId)
            .AddParam("Passive_ability_id", passiveAbilityId).AddParam("Skill_tree_material", skillTreeMaterial)
            .AddParam("Completion", $"{ownedNodes}_{maxNodes}").AddParam("Cost", buyCost);

    /// <summary>
    /// Does not start in OfHero, so this event has no Rarity and no Blood_stars; switching it over
    /// would add both.
    /// </summary>
    public AnalyticsEvent UpgradeSkillTreeMaxEvent(Creature hero, SkillTreeUpgradeMaxType type, CreatureAttribute upgradedAttribute) =>
        CreateEvent("upgrade_hero_stat_max").AddParam("Hero", hero.CreatureConfigId).AddParam("Hero_id", hero.Id).AddParam("Stars", hero.Ascension)
            .AddParam("Type", type).AddParam("Main_attribute", upgradedAttribute);

    public AnalyticsEvent ResetSkillTreeEvent(Creature hero, CreatureAttribute mainAttribute, int resetCost, int refunded) =>
        OfHero("upgrade_hero_reset", hero).AddParam("Main_attribute", mainAttribute).AddParam("Cost", resetCost).AddParam("Refunded", refunded);

    public AnalyticsEvent SacrificeHeroEvent(Creature hero, List<KeyValuePair<string, string>> burnedHeroes,
        IReadOnlyDictionary<string, int> burnedJars, int materialsGained) =>
        OfHero("upgrade_hero_sacrifice", hero).AddParam("Heroes_used", burnedHeroes).AddParam("Sacrifice_used", burnedJars.ToPrettyString())
            .AddParam("Profit", materialsGained);

    /// <summary>
    /// A field added or renamed here changes the stat, node, reset and sacrifice events together.
    /// </summary>
    AnalyticsEvent OfHero(string name, Creature hero) =>
        CreateEvent(name).AddParam("Hero", hero.CreatureConfigId).AddParam("Hero_id", hero.Id).AddParam("Rarity", hero.Rarity)
            .AddParam("Stars", hero.Ascension).AddParam("Blood_stars", hero.BloodStars);
}
