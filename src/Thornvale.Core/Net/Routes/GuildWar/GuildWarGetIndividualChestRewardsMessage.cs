/*
 * Defines the call for what an individual chest can hold, with granted rewards listed apart from
 * random ones.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarGetIndividualChestRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GuildWarGetIndividualChestRewardsMessage.Response>
{
    public override string Name => "guild_war/GetPotentialIndividualChestRewards";

    public class Response
    {
        public List<RewardItem> GrantedRewards { get; set; } = [];
        public List<RewardItem> RandomRewards { get; set; } = [];
    }
}
