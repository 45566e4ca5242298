/*
 * Calls arenaPvp/RefreshParticipantCycle with a plain BaseRequestMsg, adding no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class RefreshParticipantCycleMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "arenaPvp/RefreshParticipantCycle";
}
