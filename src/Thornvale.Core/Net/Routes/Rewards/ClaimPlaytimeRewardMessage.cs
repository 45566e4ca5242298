/*
 * Declares the playtimeRewards/Claim message, which also carries a time to sync.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimPlaytimeRewardMessage : GamestateWithResponseMessage<ClaimPlaytimeRewardMessage.Request, ClaimPlaytimeRewardMessage.Response>
{
    public override string Name => "playtimeRewards/Claim";

    public class Request : BaseRequestMsg
    {
        public int PlaytimeRewardsId { get; set; }
        public int RewardId { get; set; }
        public int TimeToSync { get; set; }
    }

    public class Response
    {
        public int RewardId { get; set; }
        /// <summary>
        /// This and PrimeReward are separately nullable, so check each on its own before showing
        /// it.
        /// </summary>
        public RewardItem? Reward { get; set; }
        public RewardItem? PrimeReward { get; set; }
    }
}
