/*
 * Declares the messages that arrange teams on the fields of the war map. Placing, removing,
 * locking and autofilling each come as a pair, one route for before the war and one for during it,
 * with the same request shape in both. The phase is therefore carried by the route and not by the
 * payload, and a sender has to choose the message that fits the current phase. Setting an aim on a
 * field has a single route.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildPlaceTeamOnFieldBeforeWarMessage : GuildWithResponseMessage<GuildPlaceTeamOnFieldBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/PlaceTeamOnFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        public string FieldId { get; set; } = "";
    }
}

/// <summary>
/// Has the same properties as the version for before the war, so a mix-up of the two compiles; the
/// route is what tells them apart.
/// </summary>
public class GuildPlaceTeamOnFieldDuringWarMessage : GuildWithResponseMessage<GuildPlaceTeamOnFieldDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/PlaceTeamOnFieldDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        public string FieldId { get; set; } = "";
    }
}

public class GuildRemoveTeamFromFieldBeforeWarMessage : GuildWithResponseMessage<GuildRemoveTeamFromFieldBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeamFromFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// The team id is enough to remove it; no field id is sent, so the receiver has to find the
        /// field itself.
        /// </summary>
        public string TeamId { get; set; } = "";
    }
}

public class GuildRemoveTeamFromFieldDuringWarMessage : GuildWithResponseMessage<GuildRemoveTeamFromFieldDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeamFromFieldDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}

public class GuildSetTeamLockStatusBeforeWarMessage : GuildWithResponseMessage<GuildSetTeamLockStatusBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeamLockStatusBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        /// <summary>
        /// One message both locks and unlocks: true asks for a lock, false for its release. False
        /// is also the default, so a request that leaves it out asks to unlock.
        /// </summary>
        public bool Lock { get; set; }
    }
}

public class GuildSetTeamLockStatusDuringWarMessage : GuildWithResponseMessage<GuildSetTeamLockStatusDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeamLockStatusDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        /// <summary>
        /// Follows the same true and false rule as the lock flag for before the war.
        /// </summary>
        public bool Lock { get; set; }
    }
}

/// <summary>
/// Autofill names a field and a rarity instead of teams, so the receiver chooses them and the reply
/// must say which ones it took.
/// </summary>
public class GuildWarAutofillFieldBeforeWarMessage
    : GuildWithResponseMessage<GuildWarAutofillFieldBeforeWarMessage.Request, GuildWarAutofillFieldBeforeWarMessage.Response>
{
    public override string Name => "guild_war/AutofillFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
        public CreatureRarity Rarity { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Starts out empty, so a reply that filled nothing can be read without a null check.
        /// </summary>
        public List<string> AutofilledTeamIds { get; set; } = [];
    }
}

public class GuildWarAutofillFieldDuringWarMessage
    : GuildWithResponseMessage<GuildWarAutofillFieldDuringWarMessage.Request, GuildWarAutofillFieldDuringWarMessage.Response>
{
    public override string Name => "guild_war/AutofillFieldDuringWar";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
        public CreatureRarity Rarity { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Holds ids rather than team data; the caller matches them with teams it already knows.
        /// </summary>
        public List<string> AutofilledTeamIds { get; set; } = [];
    }
}

public class GuildWarPlaceAimMessage : GamestateWithGuildMessage<GuildWarPlaceAimMessage.Request>
{
    /// <summary>
    /// The route says SetFieldAim although the class is called PlaceAim, so search for the route
    /// text when tracing a call.
    /// </summary>
    public override string Name => "guild_war/SetFieldAim";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
        public FieldAimType AimType { get; set; }
        /// <summary>
        /// Lets the same route set and clear an aim of the given type; left at its default of
        /// false, the request clears it.
        /// </summary>
        public bool AimEnable { get; set; }
    }
}
