namespace Thornvale.Core.Model.State;

public class CheckInData
{
    public class Data
    {
        [JsonProperty("timestamp")] public long Timestamp { get; set; }
        [JsonProperty("checkedIn")] public bool CheckedIn { get; set; }
    }

    public Data MemberCheckIn { get; set; } = new();
    public Data DailyCheckIn { get; set; } = new();
}

public class CheckInHistory
{
    public Dictionary<int, int> MembersCheckInCount { get; set; } = [];
}

public class GuildReward
{
    public long NextRewardTimestamp { get; set; }
    [Replaced] public List<int> MemberClaimed { get; set; } = [];
    public int PreviousTier { get; set; }
    public int ReachTier { get; set; }
}
