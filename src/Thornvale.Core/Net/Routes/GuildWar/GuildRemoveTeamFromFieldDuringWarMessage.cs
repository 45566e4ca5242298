/*
 * Defines the call that takes a team off its field during the war; the team id alone is sent.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRemoveTeamFromFieldDuringWarMessage : GuildWithResponseMessage<GuildRemoveTeamFromFieldDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeamFromFieldDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
