/*
 * Sets the background of the arena PvP defense team, sent as text under the JSON key background.
 */
namespace Thornvale.Core.Net.Routes;

public class SetDefenseTeamBackgroundMessage : GamestateOnlyMessage<SetDefenseTeamBackgroundMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamBackground";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("background")] public string Background { get; set; } = "";
    }
}
