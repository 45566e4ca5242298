/*
 * Declares the pvp/Signup message, whose request adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class DebugPvpSignupMessage : GamestateOnlyMessage<DebugPvpSignupMessage.Request>
{
    public override string Name => "pvp/Signup";

    public class Request : BaseRequestMsg;
}
