namespace Thornvale.Core.Model.Config;

/// <summary>A chain of quests with prizes.</summary>
public class PathOfDestinyConfig : Dictionary<string, PodQuestData>;

public class PodQuestData
{
    public string QuestId { get; set; } = "";
    public PodTier Tier { get; set; }
    public List<RewardItem> Prizes { get; set; } = [];
}

public enum PodTier
{
    NORMAL,
    NIGHTMARE,
    HELL,
    INFERNO,
}
