/*
 * Defines the guild/SetLeaderMessage call, whose request carries the message text.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildSetLeaderMessageMessage : GamestateWithGuildMessage<GuildSetLeaderMessageMessage.Request>
{
    public override string Name => "guild/SetLeaderMessage";

    public class Request : BaseRequestMsg
    {
        public string Message { get; set; } = "";
    }
}
