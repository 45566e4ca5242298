using static Thornvale.Client.Analytics.HeroSkillTreeEvents;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>Reports what has grown.</summary>
public sealed class SkillTreeAnalyticsHelper(AnalyticsManager analytics, Gamestate gamestate)
{
    HeroSkillTreeEvents Events => analytics.HeroSkillTreeEvents;
    int Material => gamestate.GameItems.GetAmount(SkillTreeRules.Material);

    /// <param name="tree">After the upgrade.</param>
    public void SendUpgradeMainStatEvent(Creature hero, HeroSkillTreeDisplayData tree, int cost)
    {
        analytics.Send(Events.UpgradeSkillTreeMainStatEvent(hero, tree.MainAttribute, tree.CurrentStatLevel, tree.MaxStatLevel, Material, cost));
        if (tree.IsMainStatMaxedOut) analytics.Send(Events.UpgradeSkillTreeMaxEvent(hero, SkillTreeUpgradeMaxType.MAIN_STAT, tree.MainAttribute));
    }

    /// <param name="tree">After the purchase.</param>
    public void SendBuyNodeEvent(Creature hero, HeroSkillTreeDisplayData tree, HeroSkillTreeConfig.Node node)
    {
        int owned = tree.AllNodes.Count(other => other.IsOwnedByHero);
        analytics.Send(Events.BuySkillNodeEvent(hero, tree.MainAttribute, node.Id, node.IconId, node.PassiveAbilityId, Material, owned, tree.AllNodes.Count, node.UnlockCost));
        if (owned == tree.AllNodes.Count) analytics.Send(Events.UpgradeSkillTreeMaxEvent(hero, SkillTreeUpgradeMaxType.TREE_NODE, tree.MainAttribute));
    }

    public void SendResetEvent(Creature hero, HeroSkillTreeDisplayData tree, int cost, int refunded) =>
        analytics.Send(Events.ResetSkillTreeEvent(hero, tree.MainAttribute, cost, refunded));

    public void SendSacrificeHeroEvent(Creature hero, List<KeyValuePair<string, string>> heroes, IEnumerable<string> jars, int gained) =>
        analytics.Send(Events.SacrificeHeroEvent(hero, heroes, jars.CountBy(jar => jar).ToDictionary(), gained));
}
