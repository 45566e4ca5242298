/*
 * Brings together the commander profile calls and the client action report. Setting and validating
 * a nickname have the same request shape but separate routes and response types, so a change to
 * one does not reach the other.
 */
namespace Thornvale.Core.Net.Routes;

public class CommanderSetAvatarMessage : GamestateOnlyMessage<CommanderSetAvatarMessage.Request>
{
    public override string Name => "commander/SetAvatar";

    public class Request : BaseRequestMsg
    {
        public int AvatarId { get; set; }
    }
}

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

public class CommanderValidateNickMessage : GamestateWithResponseMessage<CommanderValidateNickMessage.Request, CommanderValidateNickMessage.Response>
{
    public override string Name => "commander/ValidateNick";

    public class Request : BaseRequestMsg
    {
        public string Nick { get; set; } = "";
    }

    /// <summary>
    /// Derives from BaseResponseMsg, unlike the response for setting a nickname, though both expose
    /// Accepted.
    /// </summary>
    public class Response : BaseResponseMsg
    {
        public bool Accepted { get; set; }
    }
}

public class YadClientActionReportMessage : ResponseOnlyMessage<YadClientActionReportMessage.Request, YadClientActionReportMessage.Response>
{
    public override string Name => "yad/ReportAction";

    public class Request : BaseRequestMsg
    {
        public string Action { get; set; } = "";
    }

    /// <summary>
    /// Has no members, so a reader learns nothing beyond the reply itself.
    /// </summary>
    public class Response;
}
