/*
 * Declares the messages for arena cycles and seasons: rankings, potential rewards, reward claims
 * and marking a cycle as seen. They fall into two route families, arenaPvp/ and pvp/, whose
 * payloads differ even where the purpose is alike. An arenaPvp/ reward claim names its cycle by
 * id, whereas pvp/ClaimReward sends a flag instead.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class ArenaPvpGetRankingMessage : ResponseOnlyMessage<BaseRequestMsg, ArenaPvpGetRankingMessage.Response>
{
    public override string Name => "arenaPvp/GetRanking";

    public class Response
    {
        /// <summary>
        /// The attribute ties the property to the JSON key top_participants; pvp/GetRanking returns
        /// the same element type under the key players.
        /// </summary>
        [JsonProperty("top_participants")] public List<SimpleOpponentInfo> TopParticipants { get; set; } = [];
    }
}

public class ArenaPvpMarkNewCycleAsSeenMessage : GamestateWithResponseMessage<ArenaPvpMarkNewCycleAsSeenMessage.Request, EmptyResponse>
{
    public override string Name => "arenaPvp/MarkNewCycleAsSeen";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Here the cycle is named explicitly, unlike pvp/MarkCycle, which sends the plain base
        /// request.
        /// </summary>
        [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    }
}

public class ClaimCycleRewardsMessage : GamestateWithResponseMessage<ClaimCycleRewardsMessage.Request, ClaimCycleRewardsMessage.Response>
{
    public override string Name => "arenaPvp/ClaimCycleRewards";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    }

    public class Response
    {
        [JsonProperty("prizes")] public List<RewardItem> Prizes { get; set; } = [];
    }
}

public class ClaimSeasonRewardsMessage : GamestateWithResponseMessage<ClaimSeasonRewardsMessage.Request, ClaimSeasonRewardsMessage.Response>
{
    public override string Name => "arenaPvp/ClaimSeasonRewards";

    /// <summary>
    /// Inherits cycle_id from the cycle claim, so a season claim is also addressed by a cycle id.
    /// Changes to the parent request reach this route too.
    /// </summary>
    public class Request : ClaimCycleRewardsMessage.Request;

    /// <summary>
    /// Inherits the prizes list, yet remains a distinct type from the response of the cycle claim.
    /// </summary>
    public class Response : ClaimCycleRewardsMessage.Response;
}

public class RefreshParticipantCycleMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "arenaPvp/RefreshParticipantCycle";
}

public class GetCyclePotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetCyclePotentialRewardsMessage.Response>
{
    public override string Name => "pvp/GetCyclePotentialRewards";

    public class Response
    {
        public Dictionary<string, List<RewardItem>> PotentialRewards { get; set; } = [];
    }
}

public class GetRankingMessage : ResponseOnlyMessage<GetRankingMessage.Request, GetRankingMessage.Response>
{
    public override string Name => "pvp/GetRanking";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// A request left unset asks with limit 10 and offset 0. For the ten entries after those,
        /// keep limit at 10 and set offset to 10.
        /// </summary>
        public int limit { get; set; } = 10;
        public int offset { get; set; }
    }

    public class Response
    {
        [JsonProperty("players")] public List<SimpleOpponentInfo> RankingInfos { get; set; } = [];
    }
}

public class PvpClaimRewardMessage : GamestateWithResponseMessage<PvpClaimRewardMessage.Request, PvpClaimRewardMessage.Response>
{
    public override string Name => "pvp/ClaimReward";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// False unless set, so a caller claiming the cycle reward has to set it to true.
        /// </summary>
        public bool IsCycleReward { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
    }
}

public class PvpMarkCycleAsSeen : ResponseOnlyMessage<BaseRequestMsg, EmptyResponse>
{
    public override string Name => "pvp/MarkCycle";
}
