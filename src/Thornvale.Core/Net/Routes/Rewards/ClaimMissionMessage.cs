/*
 * Declares the dailyMissions/Claim message, which names a mission by its string id and receives
 * the rewards as a list.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimMissionMessage : GamestateWithResponseMessage<ClaimMissionMessage.Request, ClaimMissionMessage.Response>
{
    public override string Name => "dailyMissions/Claim";

    public class Request : BaseRequestMsg
    {
        public string MissionId { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
