/*
 * Declares the pvp/BattleEnd message, reusing the arenaPvp/BattleEnd request and response.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishPvpBattleMessage : GamestateWithResponseMessage<ArenaPvpBattleEndMessage.Request, ArenaPvpBattleEndMessage.Response>
{
    public override string Name => "pvp/BattleEnd";
}
