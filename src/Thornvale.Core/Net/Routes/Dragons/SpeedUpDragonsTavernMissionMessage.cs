/*
 * Speeds up one tavern mission, sending its string id and a long timestamp for the finish request.
 */
namespace Thornvale.Core.Net.Routes;

public class SpeedUpDragonsTavernMissionMessage : GamestateOnlyMessage<SpeedUpDragonsTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/SpeedUpMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
        public long FinishRequestTimestamp { get; set; }
    }
}
