/*
 * Defines the guild_war/GetClaimedRewardDetails call, which looks up rewards by war location and
 * index, the same pair that GuildWarClaimGuildChestsMessage sends.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarGetClaimedRewardDetailsMessage : GuildWithResponseMessage<GuildWarGetClaimedRewardDetailsMessage.Request, GuildWarGetClaimedRewardDetailsMessage.Response>
{
    public override string Name => "guild_war/GetClaimedRewardDetails";

    public class Request : BaseRequestMsg
    {
        public string WarLocationId { get; set; } = "";
        public int Index { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
