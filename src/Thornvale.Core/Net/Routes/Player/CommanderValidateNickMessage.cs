/*
 * Asks whether a nickname would be accepted, on a route separate from the one that sets it; the
 * reply is a single flag.
 */
namespace Thornvale.Core.Net.Routes;

public class CommanderValidateNickMessage : GamestateWithResponseMessage<CommanderValidateNickMessage.Request, CommanderValidateNickMessage.Response>
{
    public override string Name => "commander/ValidateNick";

    public class Request : BaseRequestMsg
    {
        public string Nick { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public bool Accepted { get; set; }
    }
}
