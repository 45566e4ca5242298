/*
 * Defines the guild/Details call, which looks up one guild by id; other guild messages derive
 * their replies from its Response.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildDetailsMessage : ResponseOnlyMessage<GuildDetailsMessage.Request, GuildDetailsMessage.Response>
{
    public override string Name => "guild/Details";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("clanId")] public string ClanId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Null until set, so check it before use.
        /// </summary>
        [JsonProperty("details")] public GuildDetails? Details { get; set; }
    }
}
