/*
 * Defines the guild_war/UnlockSiegeBooster call, whose request names the booster and has no
 * amount.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildUnlockSiegeBoosterMessage : GamestateWithGuildMessage<GuildUnlockSiegeBoosterMessage.Request>
{
    public override string Name => "guild_war/UnlockSiegeBooster";

    public class Request : BaseRequestMsg
    {
        public string SiegeBoosterId { get; set; } = "";
    }
}
