/*
 * Defines the guild_war/ClaimReward call, which picks a reward by index and war location and
 * returns the prizes with chest amounts.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarClaimGuildChestsMessage : GuildWithResponseMessage<GuildWarClaimGuildChestsMessage.Request, GuildWarClaimGuildChestsMessage.Response>
{
    public override string Name => "guild_war/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public int Index { get; set; }
        public string WarLocationId { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
        public GuildWarRewards GuildWarRewards { get; set; } = new();
        public int CommonChestAmount { get; set; }
        public int TreasureChestAmount { get; set; }
        /// <summary>
        /// Lets the reply tell a repeated claim from one that simply gave no prizes.
        /// </summary>
        public bool ChestAlreadyClaimed { get; set; }
    }
}
