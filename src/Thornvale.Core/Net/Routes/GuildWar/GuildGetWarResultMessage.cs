/*
 * Defines the guild_war/GetWarResult call, which asks about a war by its location id and a latest
 * flag. The reply combines the battle status, results by user and by guild, chest amounts and the
 * league change. Its nested types serve only as parts of that reply.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildGetWarResultMessage : GuildWithResponseMessage<GuildGetWarResultMessage.Request, GuildGetWarResultMessage.Response>
{
    public override string Name => "guild_war/GetWarResult";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
        public bool IsLatest { get; set; }
    }

    public class Response
    {
        public BattleStatus Status { get; set; }
        public List<UserResult> UsersResults { get; set; } = [];
        /// <summary>
        /// A dictionary, so each key holds one result, while UsersResults is a plain list.
        /// </summary>
        public Dictionary<string, GuildResult> GuildsResults { get; set; } = [];
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        public string UserGuildId { get; set; } = "";
        public LeagueScore? LeagueScore { get; set; }
        /// <summary>
        /// Null until set, like Svp and LeagueScore, so check it before use.
        /// </summary>
        public UserResult? Mvp { get; set; }
        public UserResult? Svp { get; set; }
    }

    public class UserResult
    {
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
        /// <summary>
        /// Plain text here, whereas the ranking request uses the GuildWarLeague type.
        /// </summary>
        public string League { get; set; } = "";
    }
}
