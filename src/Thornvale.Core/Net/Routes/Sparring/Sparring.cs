/*
 * Declares the messages of the sparring feature. SetTeam submits a team and returns its id, and
 * GetTeam turns such an id back into a SparringTeam. StartBattle takes the attacker's line-up and
 * may carry that team, and it answers with a battle id and both sides' battlefield data.
 * FinishBattle ends the exchange without a payload, GetResult reads an outcome by battle id, and
 * ShareResult sends an outcome to a channel. The classes hold data and route names but no logic,
 * so the contract lies in the names, the types and the defaults.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishSparringBattleMessage : GamestateOnlyMessage<FinishSparringBattleMessage.Request>
{
    public override string Name => "sparring/FinishBattle";

    /// <summary>
    /// Adds nothing to BaseRequestMsg, so neither a battle id nor a result is declared for this
    /// route; both appear in GetSparringResultMessage instead.
    /// </summary>
    public class Request : BaseRequestMsg;
}

/// <summary>
/// Reads a result by the battle id that StartSparringBattleMessage.Response hands out; both are
/// strings.
/// </summary>
public class GetSparringResultMessage : ResponseOnlyMessage<GetSparringResultMessage.Request, GetSparringResultMessage.Response>
{
    public override string Name => "sparring/GetResult";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("battle_id")] public string BattleId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// The key is result, not the C# name; ShareSparringResultMessage.Request uses the same key
        /// and type for its own result.
        /// </summary>
        [JsonProperty("result")] public BattleStatus BattleResult { get; set; }
        [JsonProperty("defender_id")] public int DefenderId { get; set; }
        [JsonProperty("attacker_id")] public int AttackerId { get; set; }
        [JsonProperty("defender_team_description")] public List<Creature> DefenderTeamDescription { get; set; } = [];
        [JsonProperty("defender_team_fight_data")] public List<BattleSummaryFightData> DefenderTeamFightData { get; set; } = [];
        /// <summary>
        /// An int, whereas SparringTeam.Power is a long: a power of 3,000,000,000 fits there but
        /// exceeds the 2,147,483,647 limit here, so copying one into the other needs a deliberate
        /// conversion.
        /// </summary>
        [JsonProperty("defender_team_power")] public int DefenderTeamPower { get; set; }
        /// <summary>
        /// Either side may have no dragon, so both dragon properties can be null while the lists
        /// start out empty.
        /// </summary>
        [JsonProperty("defender_dragon")] public SimpleDragon? DefenderDragon { get; set; }
        [JsonProperty("attacker_team_description")] public List<Creature> AttackerTeamDescription { get; set; } = [];
        [JsonProperty("attacker_team_fight_data")] public List<BattleSummaryFightData> AttackerTeamFightData { get; set; } = [];
        [JsonProperty("attacker_team_power")] public int AttackerTeamPower { get; set; }
        [JsonProperty("attacker_dragon")] public SimpleDragon? AttackerDragon { get; set; }
    }
}

/// <summary>
/// Resolves the id that SetSparringTeamMessage.Response returns.
/// </summary>
public class GetSparringTeamMessage : ResponseOnlyMessage<GetSparringTeamMessage.Request, GetSparringTeamMessage.Response>
{
    public override string Name => "sparring/GetTeam";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("team_id")] public string TeamId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Null stands for a reply without a team, which differs from a team whose Heroes list is
        /// empty.
        /// </summary>
        [JsonProperty("sparring_team")] public SparringTeam? SparringTeam { get; set; }
    }
}

/// <summary>
/// The name is given as a string literal, so renaming the C# class leaves it unchanged. The same
/// class is also the payload of GetTeam and part of the StartBattle request, so a changed property
/// affects each of these uses.
/// </summary>
[StoredAs("SparringTeam")]
public class SparringTeam
{
    [JsonProperty("id")] public string TeamId { get; set; } = "";
    [JsonProperty("owner_id")] public int OwnerId { get; set; }
    /// <summary>
    /// Full hero objects, where SetSparringTeamMessage.Request sends bare int ids; something
    /// between the two has to look the heroes up.
    /// </summary>
    [JsonProperty("heroes")] public List<PvpSimpleHero> Heroes { get; set; } = [];
    [JsonProperty("dragon")] public SimpleDragon? Dragon { get; set; }
    [JsonProperty("leader_index")] public int LeaderIndex { get; set; }
    [JsonProperty("power")] public long Power { get; set; }
    [JsonProperty("source")] public string Source { get; set; } = "";
    [JsonProperty("expiration_timestamp")] public long ExpirationTimestamp { get; set; }
}

/// <summary>
/// The request describes the team by ids alone; power, owner and expiry, which SparringTeam holds,
/// are not among its properties and so must be worked out by the receiver.
/// </summary>
public class SetSparringTeamMessage : GamestateWithResponseMessage<SetSparringTeamMessage.Request, SetSparringTeamMessage.Response>
{
    public override string Name => "sparring/SetTeam";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("heroes")] public List<int> Heroes { get; set; } = [];
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
        /// <summary>
        /// An id, unlike leader_index in SparringTeam and LeaderSlot in the StartBattle request.
        /// </summary>
        [JsonProperty("leader_id")] public int LeaderId { get; set; }
        [JsonProperty("channel_type")] public string ChannelType { get; set; } = "";
        [JsonProperty("language")] public string Language { get; set; } = "";
        [JsonProperty("channel")] public int Channel { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        [JsonProperty("team_id")] public string SparringTeamId { get; set; } = "";
    }
}

public class ShareSparringResultMessage : GamestateOnlyMessage<ShareSparringResultMessage.Request>
{
    public override string Name => "sparring/ShareResult";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("team_id")] public string TeamId { get; set; } = "";
        [JsonProperty("result")] public BattleStatus Result { get; set; }
        [JsonProperty("attacker_fight_data")] public List<BattleSummaryFightData> AttackerFightData { get; set; } = [];
        [JsonProperty("defender_fight_data")] public List<BattleSummaryFightData> DefenderFightData { get; set; } = [];
        [JsonProperty("attacker_heroes")] public List<Creature> AttackerHeroes { get; set; } = [];
        [JsonProperty("defender_heroes")] public List<Creature> DefenderHeroes { get; set; } = [];
        [JsonProperty("channel_type")] public string ChannelType { get; set; } = "";
        [JsonProperty("language")] public string Language { get; set; } = "";
        [JsonProperty("channel")] public int Channel { get; set; }
    }
}

/// <summary>
/// These properties have no JsonProperty attribute, unlike the other sparring payloads, so their
/// JSON keys follow the C# names and the serializer's naming settings; a rename here changes the
/// wire format.
/// </summary>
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
        /// Optional, so the request can name an opponent through DefenderUserId without embedding a
        /// team.
        /// </summary>
        public SparringTeam? SparringTeam { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public string BattleId { get; set; } = "";
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        /// <summary>
        /// Both teams and the config are nullable, so check them before setting up a battle; the
        /// rules list starts out empty instead.
        /// </summary>
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public BattlefieldTeamData? EnemyTeam { get; set; }
        public BattleConfig? BattleConfig { get; set; }
    }
}
