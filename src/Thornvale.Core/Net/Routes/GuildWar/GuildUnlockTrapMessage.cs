/*
 * Defines the guild_war/UnlockTrap call, whose request names the trap and has no amount.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildUnlockTrapMessage : GamestateWithGuildMessage<GuildUnlockTrapMessage.Request>
{
    public override string Name => "guild_war/UnlockTrap";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
    }
}
