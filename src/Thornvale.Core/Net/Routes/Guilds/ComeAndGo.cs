/*
 * Describes the routes by which players enter and leave a guild: joining, cancelling, answering a
 * request, changing rank, kicking and leaving. Each message class ties a route name to its request
 * type and, where it has one, its reply type. Several replies derive from
 * GuildDetailsMessage.Response, so they carry the guild under the same "details" key. The JSON
 * keys are lower camel case, set either by JsonProperty or by the property name itself.
 */
namespace Thornvale.Core.Net.Routes;

public class ClanJoinRespondedMessage : GuildWithResponseMessage<BaseRequestMsg, ClanJoinRespondedResponse>
{
    public override string Name => "guild/JoinResponded";
}

public class ClanJoinRespondedResponse
{
    /// <summary>
    /// Without a JsonProperty the lower-case name is itself the JSON key, so renaming the property
    /// changes the message.
    /// </summary>
    public bool accept { get; set; }
}

public class GuildChangeMemberRankMessage : GamestateWithGuildMessage<GuildChangeMemberRankMessage.Request>
{
    public override string Name => "guild/ChangeMemberRank";

    public class Request : BaseRequestMsg
    {
        public int userId { get; set; }
        public GuildMemberRank rank { get; set; }
        public Gender rankGender { get; set; }
        /// <summary>
        /// False unless the request sets it, so a rank change that omits it asks for no swap.
        /// </summary>
        public bool swapRank { get; set; }
    }
}

public class GuildJoinCancelMessage : GamestateWithGuildMessage<GuildJoinCancelMessage.Request>
{
    public override string Name => "guild/JoinCancel";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("clanId")] public string ClanId { get; set; } = "";
    }
}

public class GuildJoinMessage : GamestateWithResponseMessage<GuildJoinRequest, GuildJoinMessage.Response>
{
    public override string Name => "guild/Join";

    public class Response
    {
        /// <summary>
        /// Null until filled, so a reply can be built without a guild.
        /// </summary>
        [JsonProperty("details")] public GuildDetails? Details { get; set; }
    }
}

public class GuildJoinRequest : BaseRequestMsg
{
    [JsonProperty("clanId")] public string ClanId { get; set; } = "";
}

public class GuildJoinRequestedMessage : GuildWithResponseMessage<BaseRequestMsg, GuildJoinRequestedMessage.Response>
{
    public override string Name => "guild/JoinRequested";

    /// <summary>
    /// Adds nothing to the inherited body; the "details" key comes from the base type.
    /// </summary>
    public class Response : GuildDetailsMessage.Response;
}

public class GuildJoinResponseMessage : GamestateWithGuildMessage<GuildJoinResponseRequest>
{
    public override string Name => "guild/JoinResponse";
}

/// <summary>
/// The accept flag carries both answers, so one route serves for taking a player in and for turning
/// one down.
/// </summary>
public class GuildJoinResponseRequest : BaseRequestMsg
{
    public int userId { get; set; }
    public bool accept { get; set; }
}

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

public class GuildKickedMessage : GuildWithResponseMessage<BaseRequestMsg, GuildKickedMessage.Response>
{
    public override string Name => "guild/Kicked";

    /// <summary>
    /// Extends the guild details with the reason, under the same key that the guild/Kick request
    /// uses for it.
    /// </summary>
    public class Response : GuildDetailsMessage.Response
    {
        [JsonProperty("reason")] public string Reason { get; set; } = "";
    }
}

public class GuildLeaveMessage : GamestateWithGuildMessage<GuildLeaveMessage.Request>
{
    public override string Name => "guild/Leave";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// A string, although the userId fields in the rank and kick requests are ints.
        /// </summary>
        [JsonProperty("nextAdminId")] public string NextAdminId { get; set; } = "";
    }
}
