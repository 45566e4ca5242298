/*
 * Declares the messages that start and finish arena battles, including the test battles against a
 * defence team. A start request describes the attacking team and the defender, and its response
 * gives a battle id, special rules and team data. The end request reports the result and returns
 * prizes and score changes. The arenaPvp/ and pvp/ routes for start and end share the same payload
 * classes, so an edit to those classes affects both families.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpBattleEndMessage : GamestateWithResponseMessage<ArenaPvpBattleEndMessage.Request, ArenaPvpBattleEndMessage.Response>
{
    public override string Name => "arenaPvp/BattleEnd";

    /// <summary>
    /// Derives from FinishedBattleRequest rather than directly from BaseRequestMsg, so it also
    /// carries what that class defines.
    /// </summary>
    public class Request : FinishedBattleRequest
    {
        public string RevengedBattleId { get; set; } = "";
        /// <summary>
        /// The attribute sets a lower-case key. Removing it would leave the key to the serializer's
        /// naming rules and could change the payload.
        /// </summary>
        [JsonProperty("result")] public BattleStatus Result { get; set; }
        /// <summary>
        /// The defender's info and team may be null, while DefenderUserId is a plain int and so has
        /// a value in any case, 0 when unset.
        /// </summary>
        [JsonProperty("defenderInfo")] public SimpleOpponentInfo? DefenderInfo { get; set; }
        [JsonProperty("defenderUserId")] public int DefenderUserId { get; set; }
        [JsonProperty("defenderTeam")] public SimplePlayerTeam? DefenderTeam { get; set; }
        /// <summary>
        /// Named apart from the CycleId of the start request, and pinned to the key initCycleId.
        /// </summary>
        [JsonProperty("initCycleId")] public string InitCycleId { get; set; } = "";
        /// <summary>
        /// Keyed by creature id as a string, so an integer id has to be converted before a lookup.
        /// </summary>
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
        public BattleScoreEU BattleScore { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        /// <summary>
        /// A signed int, so it can express a loss of score as well as a gain.
        /// </summary>
        public int ScoreChange { get; set; }
        public int WinStreakPoints { get; set; }
    }
}

public class ArenaPvpBattleStartMessage : ResponseOnlyMessage<ArenaPvpBattleStartMessage.Request, ArenaPvpBattleStartMessage.Response>
{
    public override string Name => "arenaPvp/BattleStart";

    public class Request : BaseRequestMsg
    {
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderSlot { get; set; }
        /// <summary>
        /// Sent beside LeaderSlot as a value of its own; nothing here derives one from the other,
        /// so set both from the same team.
        /// </summary>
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
        /// <summary>
        /// Nullable, so a caller has to check it before building the battlefield from the reply.
        /// </summary>
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public string BattlefieldBackground { get; set; } = "";
    }
}

/// <summary>
/// Uses the plain base request and so sends no result fields; those travel in the
/// arenaPvp/BattleEnd request.
/// </summary>
public class SaveBattleResultMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "arenaPvp/SaveBattleResult";
}

public class FinishTestPvpDefenseArenaBattleMessage : GamestateOnlyMessage<FinishTestPvpDefenseArenaBattleMessage.Request>
{
    public override string Name => "testPvp/BattleFinish";

    public class Request : BaseRequestMsg;
}

public class StartTestPvpDefenseArenaBattleMessage
    : GamestateWithResponseMessage<StartTestPvpDefenseArenaBattleMessage.Request, StartTestPvpDefenseArenaBattleMessage.Response>
{
    public override string Name => "testPvp/BattleStart";

    public class Request : BaseRequestMsg
    {
        public int LastUsedTeamId { get; set; }
    }

    /// <summary>
    /// Unlike the arena start response, this gives no battle id, and the matching finish request
    /// has no field for one.
    /// </summary>
    public class Response
    {
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
    }
}

/// <summary>
/// Borrows both payload types from ArenaPvpBattleEndMessage, so just the route differs.
/// </summary>
public class FinishPvpBattleMessage : GamestateWithResponseMessage<ArenaPvpBattleEndMessage.Request, ArenaPvpBattleEndMessage.Response>
{
    public override string Name => "pvp/BattleEnd";
}

/// <summary>
/// Borrows the arena start payloads in the same way, and keeps the same ResponseOnlyMessage base.
/// </summary>
public class StartPvpBattleMessage : ResponseOnlyMessage<ArenaPvpBattleStartMessage.Request, ArenaPvpBattleStartMessage.Response>
{
    public override string Name => "pvp/BattleStart";
}
