using Newtonsoft.Json;

namespace Thornvale.Core.Model.State;

public class InternalDetails
{
    /// <summary>Who asks to join.</summary>
    public int[] PendingRequestsIds { get; set; } = [];
}

public class GuildScore
{
    public int TeamPower { get; set; }
    public int UserLevel { get; set; }
}

public class CheckInData
{
    public class Data
    {
        [JsonProperty("timestamp")]
        public long Timestamp { get; set; }
        [JsonProperty("checkedIn")]
        public bool CheckedIn { get; set; }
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
    [JsonProperty(ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<int> MemberClaimed { get; set; } = [];
    public int PreviousTier { get; set; }
    public int ReachTier { get; set; }
}

public class GuildEventDescription
{
    public long ValidUntil { get; set; }
    /// <summary>By user id.</summary>
    public Dictionary<int, int> UsersPointsToCollect { get; set; } = [];
    public Dictionary<int, int> UsersContributionPoints { get; set; } = [];
}

public class GuildCoinsDonation
{
    public int MemberId { get; set; }
    public int Donation { get; set; }
    public long Timestamp { get; set; }
    public bool Anonymous { get; set; }
}

public class GuildRules
{
    public string Text { get; set; } = "";
    public long LastEditTimestamp { get; set; }
}
