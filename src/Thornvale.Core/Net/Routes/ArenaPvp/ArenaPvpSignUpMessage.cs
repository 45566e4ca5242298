/*
 * Signs the player up for arena PvP with a request that adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpSignUpMessage : GamestateOnlyMessage<ArenaPvpSignUpMessage.Request>
{
    public override string Name => "arenaPvp/SignUp";

    public class Request : BaseRequestMsg;
}
