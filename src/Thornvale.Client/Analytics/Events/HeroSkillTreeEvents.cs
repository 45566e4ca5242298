using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Analytics;

/// <summary>The skill trees of heroes, and heroes given away for them.</summary>
public sealed class HeroSkillTreeEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME_PREPARATION)
{
    public enum SkillTreeUpgradeMaxType { MAIN_STAT, TREE_NODE }

    public AnalyticsEvent UpgradeSkillTreeMainStatEvent(string heroConfigId, int heroId, CreatureRarity heroRarity, int heroAscension,
        int heroBloodStars, CreatureAttribute upgradedAttribute, int currentStatLevel, int maxStatLevel, int skillTreeMaterial, int upgradeCost) =>
        CreateEvent("upgrade_hero_stat").AddParam("Hero", heroConfigId).AddParam("Hero_id", heroId).AddParam("Rarity", heroRarity)
            .AddParam("Stars", heroAscension).AddParam("Blood_stars", heroBloodStars).AddParam("Main_attribute", upgradedAttribute)
            .AddParam("Completion", $"{currentStatLevel}_{maxStatLevel}").AddParam("Skill_tree_material", skillTreeMaterial)
            .AddParam("Cost", upgradeCost);

    public AnalyticsEvent BuySkillNodeEvent(string heroConfigId, int heroId, CreatureRarity heroRarity, int heroAscension, int heroBloodStars,
        CreatureAttribute mainAttribute, string nodeId, string iconId, string passiveAbilityId, int skillTreeMaterial, int ownedNodes, int maxNodes,
        int buyCost) =>
        CreateEvent("upgrade_hero_skill_tree").AddParam("Hero", heroConfigId).AddParam("Hero_id", heroId).AddParam("Rarity", heroRarity)
            .AddParam("Stars", heroAscension).AddParam("Blood_stars", heroBloodStars).AddParam("Main_attribute", mainAttribute)
            .AddParam("Node_id", nodeId).AddParam("Icon", iconId).AddParam("Passive_ability_id", passiveAbilityId)
            .AddParam("Skill_tree_material", skillTreeMaterial).AddParam("Completion", $"{ownedNodes}_{maxNodes}").AddParam("Cost", buyCost);

    public AnalyticsEvent UpgradeSkillTreeMaxEvent(string heroConfigId, int heroId, int heroAscension, SkillTreeUpgradeMaxType type,
        CreatureAttribute upgradedAttribute) =>
        CreateEvent("upgrade_hero_stat_max").AddParam("Hero", heroConfigId).AddParam("Hero_id", heroId).AddParam("Stars", heroAscension)
            .AddParam("Type", type).AddParam("Main_attribute", upgradedAttribute);

    public AnalyticsEvent ResetSkillTreeEvent(string heroConfigId, int heroId, CreatureRarity heroRarity, int heroAscension, int heroBloodStars,
        CreatureAttribute mainAttribute, int resetCost, int refunded) =>
        CreateEvent("upgrade_hero_reset").AddParam("Hero", heroConfigId).AddParam("Hero_id", heroId).AddParam("Rarity", heroRarity)
            .AddParam("Stars", heroAscension).AddParam("Blood_stars", heroBloodStars).AddParam("Main_attribute", mainAttribute)
            .AddParam("Cost", resetCost).AddParam("Refunded", refunded);

    public AnalyticsEvent SacrificeHeroEvent(string heroConfigId, int heroId, CreatureRarity heroRarity, int heroAscension, int heroBloodStars,
        List<KeyValuePair<string, string>> burnedHeroes, IReadOnlyDictionary<string, int> burnedJars, int materialsGained) =>
        CreateEvent("upgrade_hero_sacrifice").AddParam("Hero", heroConfigId).AddParam("Hero_id", heroId).AddParam("Rarity", heroRarity)
            .AddParam("Stars", heroAscension).AddParam("Blood_stars", heroBloodStars).AddParam("Heroes_used", burnedHeroes)
            .AddParam("Sacrifice_used", burnedJars.ToPrettyString()).AddParam("Profit", materialsGained);
}
