/*
 * Submits a nickname and returns whether it was accepted; Accepted is false until the response
 * sets it.
 */
namespace Thornvale.Core.Net.Routes;

public class CommanderSetNickMessage : GamestateWithResponseMessage<CommanderSetNickMessage.Request, CommanderSetNickMessage.Response>
{
    public override string Name => "commander/SetNick";

    public class Request : BaseRequestMsg
    {
        public string Nick { get; set; } = "";
    }

    public class Response
    {
        public bool Accepted { get; set; }
    }
}
