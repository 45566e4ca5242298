/*
 * Defines the guild_war/AutoSaveEnemiesHealth call, which sends the health enemies have left in a
 * battle, tied to the battle's id.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarAutoSaveEnemiesHealthMessage : GuildWithResponseMessage<GuildWarAutoSaveEnemiesHealthMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/AutoSaveEnemiesHealth";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        public Dictionary<int, int> EnemiesHealthLeft { get; set; } = [];
    }
}
