/*
 * Declares the pvp/GetAvailableOpponents message, which sends a plain base request and receives
 * opponents in a dictionary with integer keys.
 */
namespace Thornvale.Core.Net.Routes;

public class GetAvailableOpponentsMessage : GamestateWithResponseMessage<BaseRequestMsg, GetAvailableOpponentsMessage.Response>
{
    public override string Name => "pvp/GetAvailableOpponents";

    public class Response
    {
        [JsonProperty("opponents")] public Dictionary<int, SimpleOpponentInfo> Opponents { get; set; } = [];
    }
}
