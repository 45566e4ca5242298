/*
 * Defines the guild/List call, which returns a list of guilds.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildListMessage : ResponseOnlyMessage<BaseRequestMsg, GuildListMessage.Response>
{
    public override string Name => "guild/List";

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// The key is Clans, with a capital C.
        /// </summary>
        [JsonProperty("Clans")] public List<Guild> Guilds { get; set; } = [];
    }
}
