/*
 * Defines the guild_war/ClaimIndividualChest call: an amount goes in and rewards come back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarClaimIndividualChestsMessage : GuildWithResponseMessage<GuildWarClaimIndividualChestsMessage.Request, GuildWarClaimIndividualChestsMessage.Response>
{
    public override string Name => "guild_war/ClaimIndividualChest";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Starts at 1, so an untouched request claims one chest, not none.
        /// </summary>
        public int Amount { get; set; } = 1;
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
