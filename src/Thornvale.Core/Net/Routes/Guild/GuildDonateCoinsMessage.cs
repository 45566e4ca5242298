/*
 * Defines the donation call, whose route sits under guild_war rather than guild.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildDonateCoinsMessage : GamestateWithGuildMessage<GuildDonateCoinsMessage.Request>
{
    public override string Name => "guild_war/DonateGuildCoins";

    public class Request : BaseRequestMsg
    {
        public int Amount { get; set; }
    }
}
