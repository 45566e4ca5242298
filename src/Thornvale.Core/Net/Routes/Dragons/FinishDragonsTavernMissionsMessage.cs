/*
 * Finishes a batch of tavern missions by their string ids, returning the prizes as one list and a
 * flag for a new level.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishDragonsTavernMissionsMessage
    : GamestateWithResponseMessage<FinishDragonsTavernMissionsMessage.Request, FinishDragonsTavernMissionsMessage.Response>
{
    public override string Name => "dragonsTavern/FinishMissions";

    public class Request : BaseRequestMsg
    {
        public List<string> Ids { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// One flag for the whole batch, not per mission.
        /// </summary>
        public bool NewLevelReached { get; set; }
        public List<RewardItem> Prizes { get; set; } = [];
    }
}
