/*
 * Defines the guild_war/GetRanking call, which asks for part of a league's ranking by offset and
 * limit.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGuildWarRankingMessage : ResponseOnlyMessage<GetGuildWarRankingMessage.Request, GetGuildWarRankingMessage.Response>
{
    public override string Name => "guild_war/GetRanking";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague League { get; set; }
        public int Offset { get; set; }
        public int Limit { get; set; }
    }

    public class Response
    {
        public GuildWarRankEntry[] Ranking { get; set; } = [];
        /// <summary>
        /// Held apart from Ranking, and null until set.
        /// </summary>
        public GuildWarRankEntry? MyGuild { get; set; }
    }
}
