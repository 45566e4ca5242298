/*
 * Defines the guild_war/ValidateTeamName call: a proposed team name goes in and a verdict comes
 * back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarValidateTeamNameMessage : GamestateWithResponseMessage<GuildWarValidateTeamNameMessage.Request, GuildWarValidateTeamNameMessage.Response>
{
    public override string Name => "guild_war/ValidateTeamName";

    public class Request : BaseRequestMsg
    {
        public string Name { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// False until set, so an unfilled response rejects the name.
        /// </summary>
        public bool Accepted { get; set; }
    }
}
