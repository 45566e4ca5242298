/*
 * Starts a sparring battle from the attacker's heroes, dragon and leader slot, and returns a
 * battle id with the data of both sides. The JSON keys follow the C# property names, so a rename
 * changes the wire format.
 */
namespace Thornvale.Core.Net.Routes;

public class StartSparringBattleMessage : ResponseOnlyMessage<StartSparringBattleMessage.Request, StartSparringBattleMessage.Response>
{
    public override string Name => "sparring/StartBattle";

    public class Request : BaseRequestMsg
    {
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderSlot { get; set; }
        public BattleType BattleType { get; set; }
        public int DefenderUserId { get; set; }
        /// <summary>
        /// May be null, as may the teams and the config in the response.
        /// </summary>
        public SparringTeam? SparringTeam { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public string BattleId { get; set; } = "";
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public BattlefieldTeamData? EnemyTeam { get; set; }
        public BattleConfig? BattleConfig { get; set; }
    }
}
