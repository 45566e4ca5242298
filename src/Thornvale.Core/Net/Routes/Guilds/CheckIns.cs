/*
 * Pairs the guild check-in route with the reward claim route; neither adds request fields, and the
 * claim declares a reply listing the prizes.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildCheckInMessage : GamestateWithGuildMessage<BaseRequestMsg>
{
    public override string Name => "guild/CheckIn";
}

public class GuildClaimRewardMessage : GuildWithResponseMessage<BaseRequestMsg, GuildClaimRewardMessage.Response>
{
    public override string Name => "guild/ClaimReward";

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
    }
}
