/*
 * Declares the challenges/ClaimReward message, where the category is sent with a quest id to claim
 * one quest, or without one to claim the prizes of the whole part.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimChallengeRewardMessage : GamestateWithResponseMessage<ClaimChallengeRewardMessage.Request, ClaimChallengeRewardMessage.Response>
{
    public override string Name => "challenges/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public ChallengesCategory Category { get; set; }

        /// <summary>Empty for the prizes of the whole part.</summary>
        public string QuestId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
