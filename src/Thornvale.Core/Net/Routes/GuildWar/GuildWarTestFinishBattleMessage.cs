/*
 * Describes the guild_war/TestBattleFinish route, which adds no request fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarTestFinishBattleMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "guild_war/TestBattleFinish";
}
