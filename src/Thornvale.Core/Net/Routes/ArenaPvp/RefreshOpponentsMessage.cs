/*
 * Asks for other arena PvP opponents; free_refresh is false unless the caller sets it.
 */
namespace Thornvale.Core.Net.Routes;

public class RefreshOpponentsMessage : GamestateOnlyMessage<RefreshOpponentsMessage.Request>
{
    public override string Name => "arenaPvp/RefreshOpponents";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("free_refresh")] public bool FreeRefresh { get; set; }
    }
}
