/*
 * Describes the guild_war/GetWarOpponentData route, which needs no request fields and replies with
 * the id, name and banner of each guild listed.
 */
namespace Thornvale.Core.Net.Routes;

public class RequestWarOpponentDataMessage : ResponseOnlyMessage<BaseRequestMsg, RequestWarOpponentDataMessage.Response>
{
    public override string Name => "guild_war/GetWarOpponentData";

    public class Response
    {
        public Guild[] Guilds { get; set; } = [];
    }

    /// <summary>
    /// Nested, so Guild inside this message means this short form.
    /// </summary>
    public class Guild
    {
        public string GuildId { get; set; } = "";
        public string Name { get; set; } = "";
        public string Banner { get; set; } = "";
    }
}
