/*
 * Claims the rewards of the cycle named by cycle_id and returns the prizes.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimCycleRewardsMessage : GamestateWithResponseMessage<ClaimCycleRewardsMessage.Request, ClaimCycleRewardsMessage.Response>
{
    public override string Name => "arenaPvp/ClaimCycleRewards";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    }

    /// <summary>
    /// ClaimSeasonRewardsMessage derives its response from this type, so a field added here appears
    /// there too.
    /// </summary>
    public class Response
    {
        [JsonProperty("prizes")] public List<RewardItem> Prizes { get; set; } = [];
    }
}
