/*
 * Defines the guild/ClaimTitanRewards call: a raid boss id goes in, and the reply keeps the
 * player's tier and prizes apart from the guild's.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimGuildTitanRewardsMessage : GuildWithResponseMessage<ClaimGuildTitanRewardsMessage.Request, ClaimGuildTitanRewardsMessage.Response>
{
    public override string Name => "guild/ClaimTitanRewards";

    public class Request : BaseRequestMsg
    {
        public int RaidBossId { get; set; }
    }

    public class Response
    {
        public int PlayerDamageTier { get; set; }
        /// <summary>
        /// Starts empty rather than null, so a claim without prizes can still be enumerated.
        /// </summary>
        public List<RewardItem> PlayerPrizes { get; set; } = [];
        public int GuildDamageTier { get; set; }
        public List<RewardItem> GuildPrizes { get; set; } = [];
        public int TitanLevel { get; set; }
        public string TitanId { get; set; } = "";
    }
}
