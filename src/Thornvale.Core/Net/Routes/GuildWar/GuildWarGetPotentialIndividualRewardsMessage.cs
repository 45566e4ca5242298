/*
 * Defines the guild_war/GetDetailedPotentialIndividualRewards call, which takes a league and,
 * unlike the guild version, no chest type.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarGetPotentialIndividualRewardsMessage
    : ResponseOnlyMessage<GuildWarGetPotentialIndividualRewardsMessage.Request, GuildWarGetPotentialIndividualRewardsMessage.Response>
{
    public override string Name => "guild_war/GetDetailedPotentialIndividualRewards";

    public class Request : BaseRequestMsg
    {
        public GuildWarLeague GuildWarLeague { get; set; }
    }

    public class Response
    {
        /// <summary>
        /// Each array element is one pool with its own items.
        /// </summary>
        public List<PotentialRewardItem>[] PotentialIndividualChestRewardPools { get; set; } = [];
    }
}
