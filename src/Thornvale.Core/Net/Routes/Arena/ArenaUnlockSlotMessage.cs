/*
 * Asks to unlock the one arena slot whose id the request carries.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaUnlockSlotMessage : GamestateOnlyMessage<ArenaUnlockSlotRequest>
{
    public override string Name => "arena/UnlockSlot";
}

public class ArenaUnlockSlotRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
}
