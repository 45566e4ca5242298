/*
 * Pairs a hero with an arena slot by their ids, both zero unless the caller sets them.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaAssignHeroToSlotMessage : GamestateOnlyMessage<ArenaAssignHeroToSlotRequest>
{
    public override string Name => "arena/AssignHeroToSlot";
}

public class ArenaAssignHeroToSlotRequest : BaseRequestMsg
{
    public int HeroId { get; set; }
    public int SlotId { get; set; }
}
