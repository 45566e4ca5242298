/*
 * Calls arenaPvp/SaveBattleResult with a plain BaseRequestMsg, adding no battle data.
 */
namespace Thornvale.Core.Net.Routes;

public class SaveBattleResultMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "arenaPvp/SaveBattleResult";
}
