/*
 * Defines the guild_war/BuyTraps call, whose request names a trap and how many to buy.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildBuyTrapsMessage : GamestateWithGuildMessage<GuildBuyTrapsMessage.Request>
{
    public override string Name => "guild_war/BuyTraps";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public int Amount { get; set; }
    }
}
