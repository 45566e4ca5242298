namespace Thornvale.Core.Model.State;

/// <summary>How far an event has come, and what the player has claimed of it.</summary>
public class EventState
{
    public enum EventCurrentState { PENDING, STARTED, COMPLETED, FINISHED }

    public bool CanClaimTournamentPrizesPerPlace { get; set; }
    public List<int> RewardsClaimedForPoints { get; set; } = [];
    public List<int> TournamentRewardsClaimedForPoints { get; set; } = [];
    public BattleEventState BattleEventState { get; set; } = new();
    public EventCurrentState Status { get; set; }
    public CompetitionRanking CompetitionRanking { get; set; } = new();
}

public class BattleEventState
{
    public BattleCompletionStateCollection BattleStateCollection { get; set; } = new();
}

public class BattleCompletionStateCollection : Collection<string, BattleCompletionState>;

public class BattleCompletionState
{
    public int CompletionGrade { get; set; }
}

public class CompetitionRanking
{
    public StandingEntry[] Standings { get; set; } = [];
    public int OurRank { get; set; }
    public int OurScore { get; set; }
    public long LastRefreshTimestamp { get; set; }
}

public class StandingEntry
{
    [JsonProperty("user_id")] public int UserId { get; set; }
    [JsonProperty("username")] public string Username { get; set; } = "";
    [JsonProperty("score")] public int Score { get; set; }
}
