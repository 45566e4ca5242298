/*
 * Declares the messages around a guild war battle. A player marks the start and end of preparing
 * against a team, then starts the battle and receives its id, config and both sides' data. While
 * it runs, the enemies' remaining health can be saved under that battle id, and the end message
 * reports the result and returns points and prizes. An empty field is captured without a battle,
 * and the test battles have routes of their own.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarAutoSaveEnemiesHealthMessage : GuildWithResponseMessage<GuildWarAutoSaveEnemiesHealthMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/AutoSaveEnemiesHealth";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        /// <summary>
        /// JSON object keys are text, so the serializer converts the int keys both ways; an entry
        /// such as 7: 350 travels with the key "7".
        /// </summary>
        public Dictionary<int, int> EnemiesHealthLeft { get; set; } = [];
    }
}

/// <summary>
/// Needs just the field id, since there are no defenders to fight, and returns the points as a
/// single number.
/// </summary>
public class GuildWarCaptureEmptyFieldMessage : ResponseOnlyMessage<GuildWarCaptureEmptyFieldMessage.Request, GuildWarCaptureEmptyFieldMessage.Response>
{
    public override string Name => "guild_war/CaptureEmptyField";

    public class Request : BaseRequestMsg
    {
        public string FieldId { get; set; } = "";
    }

    public class Response
    {
        public int Points { get; set; }
    }
}

public class GuildWarEndBattleMessage : GuildWithResponseMessage<GuildWarEndBattleMessage.Request, GuildWarEndBattleMessage.Response>
{
    public override string Name => "guild_war/BattleEnd";

    /// <summary>
    /// Extends FinishedBattleRequest rather than BaseRequestMsg, so it also carries whatever that
    /// shared base declares.
    /// </summary>
    public class Request : FinishedBattleRequest
    {
        public BattleStatus Result { get; set; }
        /// <summary>What the defenders have left, by hero.</summary>
        public Dictionary<int, int> HeroesHealth { get; set; } = [];
        /// <summary>
        /// Keyed by a string id, while HeroesHealth uses int keys, so the two dictionaries cannot
        /// be joined by key without a conversion.
        /// </summary>
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
    }

    public class Response
    {
        public BattleStatus BattleResult { get; set; }
        public string BattleId { get; set; } = "";
        public List<GameItem> Prizes { get; set; } = [];
        public int ScoreChange { get; set; }
        /// <summary>
        /// Points and DefencePoints are separate string-keyed tallies, while ScoreChange is one
        /// number.
        /// </summary>
        public Dictionary<string, int> Points { get; set; } = [];
        public Dictionary<string, int> DefencePoints { get; set; } = [];
    }
}

/// <summary>
/// Counterpart of GuildWarStartPrepareToBattleMessage; both name the team by the same TeamId
/// property.
/// </summary>
public class GuildWarEndPrepareToBattleMessage : GamestateWithGuildMessage<GuildWarEndPrepareToBattleMessage.Request>
{
    public override string Name => "guild_war/EndPrepareToBattle";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}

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
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        /// <summary>
        /// Starts as a fresh config, unlike the two teams below, which are null until set.
        /// </summary>
        public BattleConfig BattleConfig { get; set; } = new();
        public BattlefieldTeamData? PlayerTeam { get; set; }
        public BattlefieldTeamData? EnemyTeam { get; set; }
        public BattleSpecialRule[] BattleSpecialRules { get; set; } = [];
        public Dictionary<string, int> SiegeBoostersState { get; set; } = [];
        public int[] HeroesUsed { get; set; } = [];
    }
}

public class GuildWarStartPrepareToBattleMessage : GamestateWithGuildMessage<GuildWarStartPrepareToBattleMessage.Request>
{
    public override string Name => "guild_war/StartPrepareToBattle";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}

/// <summary>
/// Uses BaseRequestMsg directly, so it sends no battle id or result, and unlike guild_war/BattleEnd
/// it declares no response.
/// </summary>
public class GuildWarTestFinishBattleMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "guild_war/TestBattleFinish";
}

public class GuildWarTestStartBattleMessage : GamestateOnlyMessage<GuildWarTestStartBattleMessage.Request>
{
    public override string Name => "guild_war/TestBattleStart";

    public class Request : BaseRequestMsg
    {
        public int LastUsedTeamId { get; set; }
    }
}
