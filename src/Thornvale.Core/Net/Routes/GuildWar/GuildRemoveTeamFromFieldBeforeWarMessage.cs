/*
 * Defines the call that takes a team off its field before the war; the team id alone is sent.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRemoveTeamFromFieldBeforeWarMessage : GuildWithResponseMessage<GuildRemoveTeamFromFieldBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeamFromFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
