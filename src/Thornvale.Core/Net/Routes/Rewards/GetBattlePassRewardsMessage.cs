/*
 * Declares the battlePass/GetRewardsInfo message, which lists rewards per prestige.
 */
namespace Thornvale.Core.Net.Routes;

public class GetBattlePassRewardsMessage : ResponseOnlyMessage<BaseRequestMsg, GetBattlePassRewardsMessage.Response>
{
    public override string Name => "battlePass/GetRewardsInfo";

    public class Response
    {
        public List<PrestigeReward> PrestigeRewards { get; set; } = [];
    }

    public class PrestigeReward
    {
        public int Prestige { get; set; }
        /// <summary>
        /// Nested lists of strings, not the RewardItem objects that the battle pass claim returns.
        /// </summary>
        public List<List<string>> Rewards { get; set; } = [];
    }
}
