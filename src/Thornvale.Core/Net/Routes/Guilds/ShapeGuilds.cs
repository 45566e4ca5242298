/*
 * Describes the routes that found a guild and change it: creating, updating, checking names, and
 * viewing or editing the rules. Creating and updating carry nearly the same fields, but their JSON
 * keys are set in different ways, so a new field has to be added to both requests by hand. The two
 * name checks have replies of the same shape.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildCreateMessage : GamestateWithResponseMessage<GuildCreateMessage.Request, GuildCreateMessage.Response>
{
    public override string Name => "guild/Create";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("countryCode")] public string CountryCode { get; set; } = "";
        [JsonProperty("name")] public string Name { get; set; } = "";
        [JsonProperty("description")] public string Description { get; set; } = "";
        [JsonProperty("type")] public GuildType Type { get; set; }
        [JsonProperty("joinConditions")] public JoinConditions JoinConditions { get; set; }
        /// <summary>
        /// The JSON key is "avatar", here and in GuildUpdateRequest, though the property is called
        /// a banner.
        /// </summary>
        [JsonProperty("avatar")] public string Banner { get; set; } = "";
        /// <summary>
        /// Sent as "gender", while GuildUpdateRequest has no JsonProperty on its matching field and
        /// uses adminGender.
        /// </summary>
        [JsonProperty("gender")] public Gender AdminGender { get; set; }
    }

    /// <summary>
    /// Returns the new guild in the inherited Details property, in the same form as guild/Details.
    /// </summary>
    public class Response : GuildDetailsMessage.Response;
}

public class GuildEditRulesMessage : GamestateWithGuildMessage<GuildEditRulesMessage.Request>
{
    public override string Name => "guild/EditRules";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("rules")] public string Rules { get; set; } = "";
    }
}

public class GuildUpdateMessage : GamestateWithGuildMessage<GuildUpdateRequest>
{
    public override string Name => "guild/Update";
}

/// <summary>
/// The lower-case property names serve as JSON keys, so renaming one changes the message; banner is
/// the exception, its key being fixed by the attribute.
/// </summary>
public class GuildUpdateRequest : BaseRequestMsg
{
    public string clanId { get; set; } = "";
    public string countryCode { get; set; } = "";
    public string name { get; set; } = "";
    public string description { get; set; } = "";
    public GuildType type { get; set; }
    public JoinConditions joinConditions { get; set; }
    [JsonProperty("avatar")] public string banner { get; set; } = "";
    public Gender adminGender { get; set; }
}

public class GuildValidateNameMessage : GamestateWithResponseMessage<GuildValidateNameMessage.Request, GuildValidateNameMessage.Response>
{
    public override string Name => "guild/ValidateName";

    public class Request : BaseRequestMsg
    {
        public string Name { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// False by default, so a reply nobody fills in reads as a refused name.
        /// </summary>
        public bool Accepted { get; set; }
    }
}

public class GuildViewRulesMessage : GamestateWithGuildMessage<GuildViewRulesMessage.Request>
{
    public override string Name => "guild/ViewRules";

    public class Request : BaseRequestMsg;
}

/// <summary>
/// Checks the name of a war team, not of a guild, hence the guild_war prefix; request and reply
/// match those of GuildValidateNameMessage.
/// </summary>
public class GuildWarValidateTeamNameMessage : GamestateWithResponseMessage<GuildWarValidateTeamNameMessage.Request, GuildWarValidateTeamNameMessage.Response>
{
    public override string Name => "guild_war/ValidateTeamName";

    public class Request : BaseRequestMsg
    {
        public string Name { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public bool Accepted { get; set; }
    }
}
