/*
 * Describes the guild_war/GetPotentialRewards route: the request names one war location, and the
 * reply carries the rewards, two chest amounts, the opposing guild and how the war went.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarGetPotentialRewardsMessage : GuildWithResponseMessage<GuildWarGetPotentialRewardsMessage.Request, GuildWarGetPotentialRewardsMessage.Response>
{
    public override string Name => "guild_war/GetPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
    }

    public class Response
    {
        public GuildWarRewards GuildWarRewards { get; set; } = new();
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        public string OpponentGuildId { get; set; } = "";
        public string OpponentGuildLeague { get; set; } = "";
        /// <summary>
        /// Stored apart from DidWinWar, so both can be false, as they are in a new Response.
        /// </summary>
        public bool DidLoseWar { get; set; }
        public bool DidWinWar { get; set; }
        public bool DidGuildCaptureTreasury { get; set; }
        public bool DidCollectAnyPoints { get; set; }
    }
}
