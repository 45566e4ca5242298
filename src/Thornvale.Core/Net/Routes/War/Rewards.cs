namespace Thornvale.Core.Net.Routes;

public class GetGuildWarRankingMessage : ResponseOnlyMessage<GetGuildWarRankingMessage.Request, GetGuildWarRankingMessage.Response>
{
    public override string Name => "guild_war/GetRanking";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague League { get; set; }
        public int Offset { get; set; }
        public int Limit { get; set; }
    }

    public class Response
    {
        public GuildWarRankEntry[] Ranking { get; set; } = [];
        public GuildWarRankEntry? MyGuild { get; set; }
    }
}

public class GuildWarClaimGuildChestsMessage : GuildWithResponseMessage<GuildWarClaimGuildChestsMessage.Request, GuildWarClaimGuildChestsMessage.Response>
{
    public override string Name => "guild_war/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public int Index { get; set; }
        public string WarLocationId { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
        public GuildWarRewards GuildWarRewards { get; set; } = new();
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        public bool ChestAlreadyClaimed { get; set; }
    }
}

public class GuildWarClaimIndividualChestsMessage
    : GuildWithResponseMessage<GuildWarClaimIndividualChestsMessage.Request, GuildWarClaimIndividualChestsMessage.Response>
{
    public override string Name => "guild_war/ClaimIndividualChest";

    public class Request : BaseRequestMsg
    {
        public int Amount { get; set; } = 1;
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class GuildWarClaimIndividualChestsNewMessage
    : GuildWithResponseMessage<GuildWarClaimIndividualChestsNewMessage.Request, GuildWarClaimIndividualChestsNewMessage.Response>
{
    public override string Name => "guild_war/ClaimIndividualChestNew";

    public class Request : BaseRequestMsg
    {
        public int Amount { get; set; } = 1;
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class GuildWarGetClaimedRewardDetailsMessage
    : GuildWithResponseMessage<GuildWarGetClaimedRewardDetailsMessage.Request, GuildWarGetClaimedRewardDetailsMessage.Response>
{
    public override string Name => "guild_war/GetClaimedRewardDetails";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
        public int Index { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class GuildWarGetIndividualChestRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GuildWarGetIndividualChestRewardsMessage.Response>
{
    public override string Name => "guild_war/GetPotentialIndividualChestRewards";

    public class Response
    {
        public List<RewardItem> GrantedRewards { get; set; } = [];
        public List<RewardItem> RandomRewards { get; set; } = [];
    }
}

public class GuildWarGetPotentialGuildRewardsMessage
    : ResponseOnlyMessage<GuildWarGetPotentialGuildRewardsMessage.Request, GuildWarGetPotentialGuildRewardsMessage.Response>
{
    public override string Name => "guild_war/GetDetailedPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague GuildWarLeague { get; set; }
        public string ChestType { get; set; } = "";
    }

    public class Response
    {
        public List<PotentialRewardItem>[] PotentialCommonChestRewardPools { get; set; } = [];
        public List<PotentialRewardItem>[] PotentialTreasureChestRewardPools { get; set; } = [];
    }
}

public class GuildWarGetPotentialIndividualRewardsMessage
    : ResponseOnlyMessage<GuildWarGetPotentialIndividualRewardsMessage.Request, GuildWarGetPotentialIndividualRewardsMessage.Response>
{
    public override string Name => "guild_war/GetDetailedPotentialIndividualRewards";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague GuildWarLeague { get; set; }
    }

    public class Response
    {
        public List<PotentialRewardItem>[] PotentialIndividualChestRewardPools { get; set; } = [];
    }
}

public class GuildWarGetPotentialRewardsMessage : GuildWithResponseMessage<GuildWarGetPotentialRewardsMessage.Request, GuildWarGetPotentialRewardsMessage.Response>
{
    public override string Name => "guild_war/GetPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
    }

    public class Response
    {
        public GuildWarRewards GuildWarRewards { get; set; } = new();
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        public string OpponentGuildId { get; set; } = "";
        public string OpponentGuildLeague { get; set; } = "";
        public bool DidLoseWar { get; set; }
        public bool DidWinWar { get; set; }
        public bool DidGuildCaptureTreasury { get; set; }
        public bool DidCollectAnyPoints { get; set; }
    }
}
