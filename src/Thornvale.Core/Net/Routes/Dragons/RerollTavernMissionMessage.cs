/*
 * Rerolls one tavern mission, given by its string id, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class RerollTavernMissionMessage : GamestateOnlyMessage<RerollTavernMissionMessage.Request>
{
    public override string Name => "dragonsTavern/RerollMission";

    public class Request : BaseRequestMsg
    {
        public string Id { get; set; } = "";
    }
}
