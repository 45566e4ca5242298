/*
 * Names the guild_war/Register route; neither request nor reply adds fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRegisterMessage : GuildWithResponseMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "guild_war/Register";
}
