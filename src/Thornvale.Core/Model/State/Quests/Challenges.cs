namespace Thornvale.Core.Model.State;

/// <summary>How far the player is with the challenges.</summary>
public class Challenges
{
    public Dictionary<ChallengesCategory, ChallengesLine> Lines { get; set; } = [];
}

/// <summary>A line of challenges asks for the same things over and over, and each time for more.</summary>
public class ChallengesLine
{
    /// <summary>Counted from 1.</summary>
    public int Part { get; set; }
    [Replaced] public List<Quest> Quests { get; set; } = [];

    /// <summary>What each of them gives now. It grows with the player.</summary>
    [Replaced] public List<RewardItem> QuestPrizes { get; set; } = [];

    /// <summary>The player has taken the prizes of the last part.</summary>
    public bool Finished { get; set; }
}

public enum ChallengesCategory
{
    HEROES,
    ARTIFACTS,
    CAMPAIGN,
    RIFTS,
    GUILD,
    ARENA,
}
