/*
 * Starts a tavern mission with a list of hero ids; the response carries its own success flag, so
 * an arriving reply can still report false.
 */
namespace Thornvale.Core.Net.Routes;

public class StartDragonsTavernMissionMessage
    : GamestateWithResponseMessage<StartDragonsTavernMissionMessage.Request, StartDragonsTavernMissionMessage.Response>
{
    public override string Name => "dragonsTavern/StartMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
        public List<int> HeroesIds { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        public bool StartSucceed { get; set; }
    }
}
