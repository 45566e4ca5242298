namespace Thornvale.Core.Model.State;

/// <summary>The player in the newer arena.</summary>
public class ArenaPvpParticipantData
{
    [JsonProperty("defense_background")] public string DefenseBackground { get; set; } = "";
    [JsonProperty("available_defense_backgrounds")] public string[] AvailableDefenseBackgrounds { get; set; } = [];
    /// <summary>By user id.</summary>
    [JsonProperty("opponents"), Replaced] public Dictionary<int, SimpleOpponentInfo> Opponents { get; set; } = [];
    [JsonProperty("current_cycle")] public ArenaPvpParticipantCycleData CurrentCycle { get; set; } = new();
    [JsonProperty("cycle_history"), Replaced] public List<ArenaPvpParticipantCycleData> CycleHistory { get; set; } = [];
    [JsonProperty("free_refresh_opponents_timestamp")] public long FreeRefreshOpponentsTimestamp { get; set; }
    [JsonProperty("win_streak_level")] public int WinStreakLevel { get; set; }
}

public class ArenaPvpParticipantCycleData
{
    [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    [JsonProperty("season_id")] public string SeasonId { get; set; } = "";
    [JsonProperty("season_view_id")] public string SeasonViewId { get; set; } = "";
    [JsonProperty("cycle_number")] public int CycleNumber { get; set; }
    [JsonProperty("ranking_points")] public int RankingPoints { get; set; }
    [JsonProperty("highest_ranking_points")] public int HighestRankingPoints { get; set; }
    [JsonProperty("ranking_place")] public int RankingPlace { get; set; }
    [JsonProperty("highest_ranking_place")] public int HighestRankingPlace { get; set; }
    [JsonProperty("cycle_start_timestamp")] public long CycleStartTimestamp { get; set; }
    [JsonProperty("cycle_end_timestamp")] public long CycleEndTimestamp { get; set; }
    [JsonProperty("season_end_timestamp")] public long SeasonEndTimestamp { get; set; }
    [JsonProperty("cycle_rewards")] public RewardItem[] CycleRewards { get; set; } = [];
    [JsonProperty("season_rewards")] public RewardItem[] SeasonRewards { get; set; } = [];
    [JsonProperty("new_season")] public bool NewSeason { get; set; }
    [JsonProperty("new_cycle")] public bool NewCycle { get; set; }
}
