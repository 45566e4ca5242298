/*
 * Defines the guild/Kick call: a user id and a reason go in, and a reply shaped like guild details
 * comes back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildKickMessage : GuildWithResponseMessage<GuildKickMessage.Request, GuildKickMessage.Response>
{
    public override string Name => "guild/Kick";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("userId")] public int UserId { get; set; }
        [JsonProperty("reason")] public string Reason { get; set; } = "";
    }

    public class Response : GuildDetailsMessage.Response;
}
