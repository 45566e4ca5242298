namespace Thornvale.Core.Model.Config;

/// <summary>The parts of each line of challenges, one after the other.</summary>
public class ChallengesConfig : Dictionary<ChallengesCategory, List<ChallengesPart>>;

public class ChallengesPart
{
    public string[] QuestIds { get; set; } = [];

    /// <summary>For each of its quests, to a player of the first level.</summary>
    public List<RewardItem> QuestPrizes { get; set; } = [];

    /// <summary>For all of them.</summary>
    public List<RewardItem> Prizes { get; set; } = [];
}
