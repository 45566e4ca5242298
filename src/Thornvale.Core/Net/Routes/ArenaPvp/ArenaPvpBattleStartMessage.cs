/*
 * Starts an arena PvP battle through arenaPvp/BattleStart. The request describes the player's
 * line-up and the chosen defender; the response gives the battle id, the special rules and the
 * player's team. ArenaPvpBattleEndMessage has a BattleId in its request to name the battle at its
 * end.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpBattleStartMessage : ResponseOnlyMessage<ArenaPvpBattleStartMessage.Request, ArenaPvpBattleStartMessage.Response>
{
    public override string Name => "arenaPvp/BattleStart";

    public class Request : BaseRequestMsg
    {
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        /// <summary>
        /// The leader is described twice, by slot here and by id in LeaderId, and the caller fills
        /// in both.
        /// </summary>
        public int LeaderSlot { get; set; }
        public int LeaderId { get; set; }
        public BattleType BattleType { get; set; }
        public string CycleId { get; set; } = "";
        public int DefenderUserId { get; set; }
        public string RevengedBattleId { get; set; } = "";
        public SimplePlayerTeam? DefenderTeam { get; set; }
        public SimpleOpponentInfo? DefenderInfo { get; set; }
        public string BattlefieldBackground { get; set; } = "";
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public string BattlefieldBackground { get; set; } = "";
    }
}
