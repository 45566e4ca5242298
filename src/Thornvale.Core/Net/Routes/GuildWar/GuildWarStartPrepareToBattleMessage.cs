/*
 * Describes the guild_war/StartPrepareToBattle route, whose request names the one team the
 * preparation is for.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarStartPrepareToBattleMessage : GamestateWithGuildMessage<GuildWarStartPrepareToBattleMessage.Request>
{
    public override string Name => "guild_war/StartPrepareToBattle";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
