/*
 * Defines the guild_war/ClaimIndividualChestNew call, with the same fields as
 * GuildWarClaimIndividualChestsMessage but another route.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarClaimIndividualChestsNewMessage : GuildWithResponseMessage<GuildWarClaimIndividualChestsNewMessage.Request, GuildWarClaimIndividualChestsNewMessage.Response>
{
    public override string Name => "guild_war/ClaimIndividualChestNew";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Starts at 1, so an untouched request claims one chest.
        /// </summary>
        public int Amount { get; set; } = 1;
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
