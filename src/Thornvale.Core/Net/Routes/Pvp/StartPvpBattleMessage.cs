/*
 * Declares the pvp/BattleStart message, reusing the arenaPvp/BattleStart payloads.
 */
namespace Thornvale.Core.Net.Routes;

public class StartPvpBattleMessage : ResponseOnlyMessage<ArenaPvpBattleStartMessage.Request, ArenaPvpBattleStartMessage.Response>
{
    public override string Name => "pvp/BattleStart";
}
