/*
 * Defines the call that sets the war's pinned message, on a route below guild_war/gs.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildSetWarMessageMessage : GamestateWithGuildMessage<GuildSetWarMessageMessage.Request>
{
    public override string Name => "guild_war/gs/guild/SetWarPinnedMessage";

    public class Request : BaseRequestMsg
    {
        public string Message { get; set; } = "";
    }
}
