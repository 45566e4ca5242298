/*
 * Defines the guild_war/GetDetailedPotentialRewards call: a league and a chest type go in, and
 * reward pools come back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarGetPotentialGuildRewardsMessage : ResponseOnlyMessage<GuildWarGetPotentialGuildRewardsMessage.Request, GuildWarGetPotentialGuildRewardsMessage.Response>
{
    public override string Name => "guild_war/GetDetailedPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague GuildWarLeague { get; set; }
        public string ChestType { get; set; } = "";
    }

    public class Response
    {
        /// <summary>
        /// An array of lists: each element is one pool with its own items.
        /// </summary>
        public List<PotentialRewardItem>[] PotentialCommonChestRewardPools { get; set; } = [];
        public List<PotentialRewardItem>[] PotentialTreasureChestRewardPools { get; set; } = [];
    }
}
