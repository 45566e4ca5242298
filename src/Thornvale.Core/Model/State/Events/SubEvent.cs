namespace Thornvale.Core.Model.State;

public class SubEvent
{
    public float CurrentPoints { get; set; }
    public float AcceptedPoints { get; set; }
    public float Contribution { get; set; }
    public float AcceptedContribution { get; set; }
    public float MaxPoints { get; set; }
    public float PointForComplete { get; set; }
    public string Id { get; set; } = "";
    public bool Competition { get; set; }
    /// <summary>Rewards that wait to be claimed.</summary>
    public int WaitingRewardCounter { get; set; }
    public string ResetMethod { get; set; } = "";

    public const string Repeatable = "repetable";

    /// <summary>It begins anew when it is done.</summary>
    [JsonIgnore] public bool IsRepeatable => string.Equals(ResetMethod, Repeatable, StringComparison.OrdinalIgnoreCase);
}

public class SubEventPrize
{
    public string Id { get; set; } = "";
    public RewardItem Reward { get; set; } = new();
}

public class SubEventTab
{
    public string Id { get; set; } = "";
    public long StartTimestamp { get; set; }
    public long EndTimestamp { get; set; }
    public List<string> SubEventIds { get; set; } = [];
}

public class SubEventsRequired
{
    public string Id { get; set; } = "";
    public string TabId { get; set; } = "";
    public List<string> SubEvents { get; set; } = [];
}
