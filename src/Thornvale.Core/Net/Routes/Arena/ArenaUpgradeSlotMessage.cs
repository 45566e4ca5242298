/*
 * Asks to upgrade one arena slot; the request gives its id but no target level.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaUpgradeSlotMessage : GamestateOnlyMessage<ArenaUpgradeSlotRequest>
{
    public override string Name => "arena/UpgradeSlot";
}

public class ArenaUpgradeSlotRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
}
