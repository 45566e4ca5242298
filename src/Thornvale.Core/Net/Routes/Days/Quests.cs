/*
 * Declares reward claims for the battle pass, challenges and path of destiny, a query for battle
 * pass rewards, and a notice that a feature was visited. The claims return a list of RewardItem
 * with the gamestate, whereas the query uses the response-only base and the visit declares no
 * response.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimBattlePassRewardMessage : GamestateWithResponseMessage<ClaimBattlePassRewardMessage.Request, ClaimBattlePassRewardMessage.Response>
{
    public override string Name => "battlePass/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public int Prestige { get; set; }
        public int Level { get; set; }
        /// <summary>
        /// Together with Prestige and Level this identifies the reward, so a level alone is not
        /// enough.
        /// </summary>
        public string RewardType { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class ClaimChallengeRewardMessage : GamestateWithResponseMessage<ClaimChallengeRewardMessage.Request, ClaimChallengeRewardMessage.Response>
{
    public override string Name => "challenges/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public ChallengesCategory Category { get; set; }

        /// <summary>Empty for the prizes of the whole part.</summary>
        public string QuestId { get; set; } = "";
    }

    /// <summary>
    /// Extends BaseResponseMsg, unlike the battle pass claim response, so it also has that type's
    /// members.
    /// </summary>
    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

/// <summary>
/// Takes BaseRequestMsg directly because the query has no parameters of its own.
/// </summary>
public class GetBattlePassRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetBattlePassRewardsMessage.Response>
{
    public override string Name => "battlePass/GetRewardsInfo";

    public class Response
    {
        public List<PrestigeReward> PrestigeRewards { get; set; } = [];
    }

    public class PrestigeReward
    {
        public int Prestige { get; set; }
        /// <summary>
        /// A list of string lists for one prestige, so reading a reward needs two indexes.
        /// </summary>
        public List<List<string>> Rewards { get; set; } = [];
    }
}

public class PodClaimRewardMessage : GamestateWithResponseMessage<PodClaimRewardMessage.Request, PodClaimRewardMessage.Response>
{
    public override string Name => "pathOfDestiny/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public string PodId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class QuestVisitFeatureMessage : GamestateOnlyMessage<QuestVisitFeatureMessage.Request>
{
    public override string Name => "quest/VisitFeature";

    public class Request : BaseRequestMsg
    {
        public string Feature { get; set; } = "";
    }
}
