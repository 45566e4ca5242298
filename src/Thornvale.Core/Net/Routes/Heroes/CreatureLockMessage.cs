/*
 * Describes the creature/SetLocked route; the flag gives the wanted state, so repeating a request
 * asks for the same result.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureLockMessage : GamestateOnlyMessage<CreatureLockMessage.Request>
{
    public override string Name => "creature/SetLocked";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool Locked { get; set; }
    }
}
