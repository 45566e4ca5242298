/*
 * Names the guild_war/Unregister route; neither request nor reply adds fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildUnregisterMessage : GuildWithResponseMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "guild_war/Unregister";
}
