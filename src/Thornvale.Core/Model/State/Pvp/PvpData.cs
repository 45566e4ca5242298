namespace Thornvale.Core.Model.State;

/// <summary>The player's standing in the arena, and the opponents on offer.</summary>
public class PvpData
{
    /// <summary>By user id.</summary>
    [Replaced] public Dictionary<int, SimpleOpponentInfo> Opponents { get; set; } = [];
    public long FreeRefreshOpponentsTimestamp { get; set; }
    public PvpReward PreviousSeasonRewards { get; set; } = new();
    public PvpReward PreviousCycleRewards { get; set; } = new();
    public string CurrentSeasonId { get; set; } = "";
    public string CurrentCycleId { get; set; } = "";
    public string CurrentSeasonViewId { get; set; } = "";
    public long SeasonEndTimestamp { get; set; }
    public int CycleWeek { get; set; }
    public LeagueData CurrentLeagueData { get; set; } = new();
    [Replaced] public List<string> DefenseBackgrounds { get; set; } = [];
    public string ActiveDefenseBackground { get; set; } = "";
    public bool HasNewSeasonStarted { get; set; }
    public bool HasNewCycleStarted { get; set; }
    public int WinStreakLevel { get; set; }

    [JsonIgnore]
    public bool IsCycleRewardReady => PreviousCycleRewards.IsReady;

    [JsonIgnore]
    public bool IsSeasonRewardReady => PreviousSeasonRewards.IsReady;
}

public class PvpReward
{
    public string Id { get; set; } = "";
    [Replaced] public List<RewardItem> Prizes { get; set; } = [];
    public bool Claimed { get; set; }
    public string PreviousLeagueId { get; set; } = "";
    public int PreviousPoints { get; set; }
    public int PreviousRank { get; set; }

    [JsonIgnore]
    public bool IsReady => !string.IsNullOrEmpty(Id) && !Claimed && Prizes.Count > 0;
}

public class LeagueData
{
    public string CurrentLeagueId { get; set; } = "";
    public string NextLeagueId { get; set; } = "";
    public int CurrentPoints { get; set; }
    public int CurrentRank { get; set; }
    public long CycleEndTimestamp { get; set; }
    public long NextCycleTimestamp { get; set; }
    public bool IsCycleFinish { get; set; }

    [JsonIgnore]
    public bool IsEmpty => string.IsNullOrEmpty(CurrentLeagueId) || string.IsNullOrEmpty(NextLeagueId);
}
