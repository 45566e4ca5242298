/*
 * Claims season rewards with the types of the cycle claim: the request inherits cycle_id and the
 * response inherits prizes.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimSeasonRewardsMessage : GamestateWithResponseMessage<ClaimSeasonRewardsMessage.Request, ClaimSeasonRewardsMessage.Response>
{
    public override string Name => "arenaPvp/ClaimSeasonRewards";

    public class Request : ClaimCycleRewardsMessage.Request;

    public class Response : ClaimCycleRewardsMessage.Response;
}
