/*
 * Aborts one tavern mission, given by its string id, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class AbortDragonsTavernMissionMessage : GamestateOnlyMessage<AbortDragonsTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/AbortMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
    }
}
