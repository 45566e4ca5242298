/*
 * Defines the guild_war/BuySiegeBooster call, whose request names a booster and how many to buy.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildBuySiegeBoosterMessage : GamestateWithGuildMessage<GuildBuySiegeBoosterMessage.Request>
{
    public override string Name => "guild_war/BuySiegeBooster";

    public class Request : BaseRequestMsg
    {
        public string SiegeBoosterId { get; set; } = "";
        public int Amount { get; set; }
    }
}
