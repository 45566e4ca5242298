/*
 * Defines the guild_war/EditMemberParticipationStatus call: a member and a wanted status go in,
 * and a status comes back.
 */
namespace Thornvale.Core.Net.Routes;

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
        /// Carries no member id, so the caller must remember whom it asked about.
        /// </summary>
        public MemberParticipationStatus MemberParticipationStatus { get; set; }
    }
}
