/*
 * Describes the routes for looking at guilds: suggestions, the player's own guild, the details of
 * one guild by id, and lists. The two own-guild messages build their reply from
 * Context.GuildDetails, one as an answer and one as a broadcast. The details and list replies are
 * also base types for replies elsewhere, so a change to them reaches those messages as well.
 */
namespace Thornvale.Core.Net.Routes;

public class BestPotentialGuildsMessage : ResponseOnlyMessage<BaseRequestMsg, BestPotentialGuildsMessage.Response>
{
    public override string Name => "guild/BestPotentialGuilds";

    public class Response
    {
        public List<PotentialGuild> PotentialGuilds { get; set; } = [];
    }

    public class PotentialGuild
    {
        /// <summary>
        /// A float score that belongs to the pairing, so it sits beside the guild and not inside
        /// it.
        /// </summary>
        public float Points { get; set; }
        public Guild? Guild { get; set; }
    }
}

public class GetGuildMessage : GuildWithResponseMessage<BaseRequestMsg, GetGuildMessage.ResponseType>
{
    public override string Name => "application/GetGuild";

    /// <summary>The body is merged into the live guild too.</summary>
    protected override ResponseType ResponseObject() => new() { GuildState = Context.GuildDetails };

    public class ResponseType : MessageResponseBase
    {
        /// <summary>
        /// Null when Context.GuildDetails is null, since ResponseObject passes that value on
        /// unchecked.
        /// </summary>
        public GuildDetails? GuildState { get; set; }
    }
}

public class GetGuildStateBroadcast : ResponseOnlyBroadcast<GetGuildStateBroadcast.ResponseType>
{
    public override string Name => "guild/GetGuildState";

    /// <summary>The body is merged into the live guild too.</summary>
    protected override ResponseType ResponseObject() => new() { GuildState = Context.GuildDetails };

    /// <summary>
    /// Inherits the body of GetGuildMessage, so the broadcast and the answer keep the same shape.
    /// </summary>
    public class ResponseType : GetGuildMessage.ResponseType;
}

public class GuildDetailsMessage : ResponseOnlyMessage<GuildDetailsMessage.Request, GuildDetailsMessage.Response>
{
    public override string Name => "guild/Details";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("clanId")] public string ClanId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        [JsonProperty("details")] public GuildDetails? Details { get; set; }
    }
}

public class GuildListMessage : ResponseOnlyMessage<BaseRequestMsg, GuildListMessage.Response>
{
    public override string Name => "guild/List";

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Sent under the key "Clans", with a capital C, unlike the lower-case "details" key above;
        /// the C# name does not appear in the JSON.
        /// </summary>
        [JsonProperty("Clans")] public List<Guild> Guilds { get; set; } = [];
    }
}

public class GuildPendingRequestsMessage : GuildWithResponseMessage<GuildPendingRequestsMessage.Request, GuildPendingRequestsMessage.Response>
{
    public override string Name => "guild/GetPendingRequestsMessage";

    public class Request : BaseRequestMsg;

    /// <summary>
    /// Reuses the list reply, so the guilds with pending requests also arrive under "Clans".
    /// </summary>
    public class Response : GuildListMessage.Response;
}
