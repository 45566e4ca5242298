/*
 * Describes the guild_war/BattleStart route: the request brings the team to fight, the heroes,
 * boosters and dragon used, and the reply returns a battle id with the configuration, both teams
 * and the special rules.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarStartBattleMessage : GuildWithResponseMessage<GuildWarStartBattleMessage.Request, GuildWarStartBattleMessage.Response>
{
    public override string Name => "guild_war/BattleStart";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        public int[] Heroes { get; set; } = [];
        public string[] Boosters { get; set; } = [];
        public int LeaderSlot { get; set; }
        public int DragonId { get; set; }
        /// <summary>
        /// An int, while TeamId above is a string, so the two cannot be swapped.
        /// </summary>
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public BattleConfig BattleConfig { get; set; } = new();
        /// <summary>
        /// Both teams start as null, unlike the collections here, which start empty.
        /// </summary>
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public BattlefieldTeamData? EnemyTeam { get; set; }
        public BattleSpecialRule[] BattleSpecialRules { get; set; } = [];
        public Dictionary<string, int> SiegeBoostersState { get; set; } = [];
        public int[] HeroesUsed { get; set; } = [];
    }
}
