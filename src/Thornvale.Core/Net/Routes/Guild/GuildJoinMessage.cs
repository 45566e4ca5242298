/*
 * Defines the guild/Join call: a guild id goes in and that call's guild details come back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildJoinMessage : GamestateWithResponseMessage<GuildJoinRequest, GuildJoinMessage.Response>
{
    public override string Name => "guild/Join";

    /// <summary>
    /// Does not derive from BaseResponseMsg, unlike GuildDetailsMessage.Response.
    /// </summary>
    public class Response
    {
        [JsonProperty("details")] public GuildDetails? Details { get; set; }
    }
}

public class GuildJoinRequest : BaseRequestMsg
{
    [JsonProperty("clanId")] public string ClanId { get; set; } = "";
}
