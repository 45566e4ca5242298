using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class ClaimSeasonRewardsMessage : GamestateWithResponseMessage<ClaimSeasonRewardsMessage.Request, ClaimSeasonRewardsMessage.Response>
{
    public override string Name => "arenaPvp/ClaimSeasonRewards";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    }

    public class Response
    {
        [JsonProperty("prizes")] public List<RewardItem> Prizes { get; set; } = [];
    }
}
