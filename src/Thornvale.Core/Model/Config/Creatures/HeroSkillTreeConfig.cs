namespace Thornvale.Core.Model.Config;

/// <summary>One skill tree of a hero, as the server sends it on demand. Nodes refer to each other by their place in the list.</summary>
public class HeroSkillTreeConfig
{
    public string Id { get; set; } = "";

    /// <summary>The attribute that the main upgrades raise.</summary>
    public CreatureAttribute MainAttribute { get; set; }
    public int MaxStatLevel { get; set; }
    public IReadOnlyList<Node> AllNodes { get; set; } = [];
    public IReadOnlyList<MainStat> MainStatsUpgrades { get; set; } = [];

    public class Node
    {
        public string Id { get; set; } = "";
        public string IconId { get; set; } = "";
        public string PassiveAbilityId { get; set; } = "";
        public int UnlockCost { get; set; }
        public IReadOnlyList<int> RequiredNodesToUnlock { get; set; } = [];

        /// <summary>The nodes that this one opens.</summary>
        public IReadOnlyList<int> NodesUnlocking { get; set; } = [];
    }

    public class MainStat
    {
        public int UpgradeCost { get; set; }
        public float IncreasePercentValue { get; set; }
    }
}
