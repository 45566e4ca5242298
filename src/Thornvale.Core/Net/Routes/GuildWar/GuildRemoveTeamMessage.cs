/*
 * Defines the guild_war/RemoveTeam call, which removes the team itself, by id.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRemoveTeamMessage : GuildWithResponseMessage<GuildRemoveTeamMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/RemoveTeam";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
