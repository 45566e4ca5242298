namespace Thornvale.Core.Model.State;

/// <summary>What an event is about.</summary>
public class EventData
{
    public string EventId { get; set; } = "";
    public string Type { get; set; } = "";
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public float MaxPoints { get; set; }
    public float MainRewardMaxPoints { get; set; }
    public List<EventReward> Prizes { get; set; } = [];
    public List<EventReward> TournamentPrizes { get; set; } = [];
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public string AnalyticsCategory { get; set; } = "";
    public List<InGameEventSpecialType> EventSpecialTypes { get; set; } = [];
    public InGameEventTag EventGroup { get; set; }
    public string BannerUrl { get; set; } = "";
    public string ContentUrl { get; set; } = "";
    public string MainRewardIconUrl { get; set; } = "";
    public string[] Battles { get; set; } = [];
    public List<BattleEventTabId> BattlesInTabs { get; set; } = [];
    public string StoryWindowSummary { get; set; } = "";
    public string StoryWindowContent { get; set; } = "";
}

public enum InGameEventSpecialType
{
    GUILD,
    DAILY,
    COMPETITION,
    TOURNAMENT,
    BATTLE_EVENT,
}

public class EventReward
{
    /// <summary>The points that it takes.</summary>
    public int Points { get; set; }
    public RewardItem Reward { get; set; } = new();
}

public class BattleEventTabId
{
    public string Id { get; set; } = "";
    public List<string> Battles { get; set; } = [];
}
