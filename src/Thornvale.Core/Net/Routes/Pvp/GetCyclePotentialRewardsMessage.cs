/*
 * Declares the pvp/GetCyclePotentialRewards message, whose response groups reward lists under
 * string keys.
 */
namespace Thornvale.Core.Net.Routes;

public class GetCyclePotentialRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetCyclePotentialRewardsMessage.Response>
{
    public override string Name => "pvp/GetCyclePotentialRewards";

    public class Response
    {
        public Dictionary<string, List<RewardItem>> PotentialRewards { get; set; } = [];
    }
}
