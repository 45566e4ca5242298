/*
 * Declares the messages with which a guild prepares for war: registering or withdrawing, saving or
 * removing war teams, and changing whether a member takes part. Apart from the participation
 * change, they answer with a plain BaseResponseMsg, so the reply brings no updated data of its
 * own.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRegisterMessage : GuildWithResponseMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "guild_war/Register";
}

public class GuildRemoveTeamMessage : GuildWithResponseMessage<GuildRemoveTeamMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeam";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}

public class GuildSetTeamMessage : GuildWithResponseMessage<GuildSetTeamMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeam";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// The request carries both an index and a string TeamId, and both have defaults, 0 and
        /// empty text, that cannot be told from unset values.
        /// </summary>
        public int Index { get; set; }
        public string TeamId { get; set; } = "";
        public int[] Heroes { get; set; } = [];
        public int DragonId { get; set; }
        /// <summary>
        /// The team's name. It does not clash with the route's Name, which belongs to the enclosing
        /// message class.
        /// </summary>
        public string Name { get; set; } = "";
        public int LeaderIndex { get; set; }
        public int Power { get; set; }
    }
}

public class GuildUnregisterMessage : GuildWithResponseMessage<BaseRequestMsg, BaseResponseMsg>
{
    public override string Name => "guild_war/Unregister";
}

public class GuildWarEditMemberParticipationStatusMessage
    : ResponseOnlyMessage<GuildWarEditMemberParticipationStatusMessage.Request, GuildWarEditMemberParticipationStatusMessage.Response>
{
    public override string Name => "guild_war/EditMemberParticipationStatus";

    public class Request : BaseRequestMsg
    {
        public int MemberId { get; set; }
        public MemberParticipationStatus MemberParticipationStatus { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Returns a status of the same type as the requested one, so the caller can take the value
        /// from the reply instead of assuming its own.
        /// </summary>
        public MemberParticipationStatus MemberParticipationStatus { get; set; }
    }
}
