/*
 * Declares the messages through which players see a guild war. Broadcasts push changes, and
 * GetWarStateBroadcast fills its payload from the context's current war state. Requests fetch the
 * rest: the result of a past or the latest war, the complete data of the current one, or just the
 * names and banners of the guilds. Asking for the state brings an almost empty reply, because the
 * state itself arrives through the broadcast.
 */
namespace Thornvale.Core.Net.Routes;

/// <summary>
/// This and the next two broadcasts consist of a route name alone; they declare no payload, so what
/// they deliver comes from their base class.
/// </summary>
public class NewHistoryEntryBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/AddWarToHistory";
}

public class WarUnlockHeroesBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/UnlockHeroes";
}

public class WarUpdateBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/WarUpdate";
}

/// <summary>Something has happened in the war. What is new merges into the live state.</summary>
public class GetWarStateBroadcast : ResponseOnlyBroadcast<GetWarStateBroadcast.ResponseType>
{
    public override string Name => "guild_war/war/gs/GetWarState";

    /// <summary>
    /// Called to build the payload. The initializer runs after the property's own default, so the
    /// state from Context replaces the empty GuildWarState.
    /// </summary>
    protected override ResponseType ResponseObject() => new() { GuildWarState = Context.GuildWarState };

    public class ResponseType
    {
        public GuildWarState GuildWarState { get; set; } = new();
    }
}

public class GuildGetWarResultMessage : GuildWithResponseMessage<GuildGetWarResultMessage.Request, GuildGetWarResultMessage.Response>
{
    public override string Name => "guild_war/GetWarResult";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
        /// <summary>
        /// A flag beside the location id, so a request can ask for the latest war without naming a
        /// location.
        /// </summary>
        public bool IsLatest { get; set; }
    }

    public class Response
    {
        public BattleStatus Status { get; set; }
        public List<UserResult> UsersResults { get; set; } = [];
        /// <summary>
        /// GuildResult holds no id, so the dictionary key is what identifies a guild; keep the key
        /// when passing an entry on.
        /// </summary>
        public Dictionary<string, GuildResult> GuildsResults { get; set; } = [];
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        public string UserGuildId { get; set; } = "";
        /// <summary>
        /// Null when the reply has no league score, as Mvp and Svp are when nobody is named; check
        /// before use.
        /// </summary>
        public LeagueScore? LeagueScore { get; set; }
        public UserResult? Mvp { get; set; }
        public UserResult? Svp { get; set; }
    }

    public class UserResult
    {
        /// <summary>
        /// May be null even in a filled list entry, while UserPointsType starts as an empty object.
        /// </summary>
        public Member? Member { get; set; }
        public WarState.UserPointsType UserPointsType { get; set; } = new();
        public int HeroesUsedCount { get; set; }
        public int SquadsCount { get; set; }
    }

    public class GuildResult
    {
        public string Name { get; set; } = "";
        public string Banner { get; set; } = "";
        public int Points { get; set; }
        public int TreasureHouses { get; set; }
    }

    public class LeagueScore
    {
        public int ScoreChange { get; set; }
        public int CurrentPoints { get; set; }
        public int RankingPlace { get; set; }
        public string League { get; set; } = "";
    }
}

/// <summary>The whole war: its state, the map and both guilds.</summary>
public class RequestWarCompleteDataMessage : ResponseOnlyMessage<BaseRequestMsg, RequestWarCompleteDataMessage.Response>
{
    public override string Name => "guild_war/GetWarCompleteData";

    public class Response
    {
        public GuildWarState WarState { get; set; } = new();
        public string[] Fields { get; set; } = [];
        /// <summary>
        /// An array of arrays, so the inner ones may differ in length; do not read it as a fixed
        /// grid.
        /// </summary>
        public string[][] MapConnections { get; set; } = [];
        public GuildInfo[] Guilds { get; set; } = [];
        public Dictionary<string, int> SiegeBoosters { get; set; } = [];
        public int BonusTreasureChestAmount { get; set; }
    }

    public class GuildInfo
    {
        public string GuildId { get; set; } = "";
        public string Name { get; set; } = "";
        public string Banner { get; set; } = "";
        /// <summary>By squad id; null while only the guild's name is known. So are the others.</summary>
        public Dictionary<string, TeamData>? Teams { get; set; }
        /// <summary>
        /// An empty dictionary differs from null: it says that the traps are known and there are
        /// none.
        /// </summary>
        public Dictionary<string, TrapData>? Traps { get; set; }
        public Member[]? Players { get; set; }
        /// <summary>By user id.</summary>
        [Replaced] public Dictionary<int, long> PlayersLastActivity { get; set; } = [];
        /// <summary>
        /// Shares its int keys with PlayersLastActivity, but an entry in one does not guarantee an
        /// entry in the other, so look up each separately.
        /// </summary>
        [Replaced] public Dictionary<int, MemberParticipationStatus> UsersParticipateStatus { get; set; } = [];
    }
}

/// <summary>
/// A light alternative to the complete war data: its Guild has the id, name and banner but no
/// teams, traps or players.
/// </summary>
public class RequestWarOpponentDataMessage : ResponseOnlyMessage<BaseRequestMsg, RequestWarOpponentDataMessage.Response>
{
    public override string Name => "guild_war/GetWarOpponentData";

    public class Response
    {
        /// <summary>
        /// An array, so a caller should not assume exactly one entry.
        /// </summary>
        public Guild[] Guilds { get; set; } = [];
    }

    public class Guild
    {
        public string GuildId { get; set; } = "";
        public string Name { get; set; } = "";
        public string Banner { get; set; } = "";
    }
}

/// <summary>The state itself comes as a push.</summary>
public class RequestWarStateMessage : ResponseOnlyMessage<BaseRequestMsg, BaseResponseMsg>
{
    /// <summary>
    /// Ends like the route of GetWarStateBroadcast but is a different one: this is the request, and
    /// guild_war/war/gs/GetWarState is the push that carries the state.
    /// </summary>
    public override string Name => "guild_war/GetWarState";
}
