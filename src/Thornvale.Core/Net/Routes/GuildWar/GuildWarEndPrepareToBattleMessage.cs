/*
 * Defines the guild_war/EndPrepareToBattle call, whose request names the team concerned.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarEndPrepareToBattleMessage : GamestateWithGuildMessage<GuildWarEndPrepareToBattleMessage.Request>
{
    public override string Name => "guild_war/EndPrepareToBattle";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
