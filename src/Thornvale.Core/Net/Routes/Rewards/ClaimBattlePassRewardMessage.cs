/*
 * Declares the battlePass/ClaimReward message, which addresses a reward by prestige, level and
 * reward type together, and receives a list of rewards.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimBattlePassRewardMessage : GamestateWithResponseMessage<ClaimBattlePassRewardMessage.Request, ClaimBattlePassRewardMessage.Response>
{
    public override string Name => "battlePass/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public int Prestige { get; set; }
        public int Level { get; set; }
        public string RewardType { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
