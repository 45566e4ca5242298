namespace Thornvale.Core.Net.Routes;

/// <summary>The whole war: its state, the map and both guilds.</summary>
public class RequestWarCompleteDataMessage : ResponseOnlyMessage<BaseRequestMsg, RequestWarCompleteDataMessage.Response>
{
    public override string Name => "guild_war/GetWarCompleteData";

    public class Response
    {
        public GuildWarState WarState { get; set; } = new();
        public string[] Fields { get; set; } = [];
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
        public Dictionary<string, TrapData>? Traps { get; set; }
        public Member[]? Players { get; set; }
        /// <summary>By user id.</summary>
        [Replaced] public Dictionary<int, long> PlayersLastActivity { get; set; } = [];
        [Replaced] public Dictionary<int, MemberParticipationStatus> UsersParticipateStatus { get; set; } = [];
    }
}
