namespace Thornvale.Core.Model.State;

/// <summary>The player's guild. One instance lives on and is merged with each reply about the guild.</summary>
public class GuildDetails : GuildProfile
{
    [JsonProperty("adminUserId")] public int AdminUserId { get; set; }
    [JsonProperty("creationTimestamp")] public long CreationTimestamp { get; set; }
    [JsonProperty("leaderMessage")] public string LeaderMessage { get; set; } = "";
    [JsonProperty("leaderMessageAuthorId")] public int LeaderMessageAuthorId { get; set; }
    [JsonProperty("leaderMessageNotifications"), Replaced] public List<int> LeaderMessageNotifications { get; set; } = [];
    [JsonProperty("warMessage")] public string WarMessage { get; set; } = "";
    [JsonProperty("warMessageAuthorId")] public int WarMessageAuthorId { get; set; }
    [JsonProperty("warMessageNotifications"), Replaced] public List<int> WarMessageNotifications { get; set; } = [];
    public int[] MembersIds { get; set; } = [];
    [JsonProperty("onlineMembers"), Replaced] public List<int> OnlineMembers { get; set; } = [];
    [JsonProperty("internal")] public InternalDetails InternalDetails { get; set; } = new();
    [JsonProperty("score")] public GuildScore GuildScore { get; set; } = new();
    /// <summary>These maps are by user id, but for the events.</summary>
    [Replaced] public Dictionary<int, CheckInData> CheckInData { get; set; } = [];
    [Replaced] public Dictionary<string, GuildEventDescription> Events { get; set; } = [];
    [Replaced] public Dictionary<int, MemberDetails> MembersDetails { get; set; } = [];
    public GuildReward CheckInRewards { get; set; } = new();
    public RaidBoss? RaidBoss { get; set; }
    public RaidBossCollection RaidBossHistory { get; set; } = new();
    [Replaced] public List<CheckInHistory> CheckInHistory { get; set; } = [];
    public GuildRules Rules { get; set; } = new();
    /// <summary>What the guild owns together.</summary>
    [Replaced] public List<GameItem> GameItems { get; set; } = [];
    [Replaced] public List<GuildCoinsDonation> DonationHistory { get; set; } = [];
    public long LastAnnouncementMessageTimestamp { get; set; }
    public GuildWarDetails WarData { get; set; } = new();

    public Guild ToGuild() => new()
    {
        Id = Id,
        Name = Name,
        AdminId = AdminUserId,
        Banner = Banner,
        CountryCode = CountryCode,
        Description = Description,
        GuildPower = GuildScore.TeamPower,
        MembersCount = MembersCount,
        MaxMembers = MaxMembers,
        JoinConditions = JoinConditions,
        Type = Type,
        PreviousCheckInTier = CheckInRewards.PreviousTier,
        NextCheckInRewardTimestamp = CheckInRewards.NextRewardTimestamp,
    };
}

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
