namespace Thornvale.Core.Net.Routes;

/// <summary>The state itself comes as a push.</summary>
public class RequestWarStateMessage : ResponseOnlyMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "guild_war/GetWarState";
}
