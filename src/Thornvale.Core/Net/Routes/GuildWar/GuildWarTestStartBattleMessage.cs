/*
 * Describes the guild_war/TestBattleStart route, whose request carries the last used team id as a
 * number.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarTestStartBattleMessage : GamestateOnlyMessage<GuildWarTestStartBattleMessage.Request>
{
    public override string Name => "guild_war/TestBattleStart";

    public class Request : BaseRequestMsg
    {
        public int LastUsedTeamId { get; set; }
    }
}
