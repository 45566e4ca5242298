/*
 * Holds the arena slot calls: assigning a hero, collecting, unlocking and upgrading. Each message
 * class supplies a route name and binds a separate top-level request type, which the base class
 * takes as its type argument. None declares a response type of its own.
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

public class ArenaCollectHeroByIdMessage : GamestateOnlyMessage<ArenaCollectHeroByIdRequest>
{
    public override string Name => "arena/ArenaCollectHeroById";
}

/// <summary>
/// Selects by hero, where ArenaCollectHeroRequest selects by slot.
/// </summary>
public class ArenaCollectHeroByIdRequest : BaseRequestMsg
{
    public int HeroId { get; set; }
}

public class ArenaCollectHeroMessage : GamestateOnlyMessage<ArenaCollectHeroRequest>
{
    public override string Name => "arena/ArenaCollectHero";
}

public class ArenaCollectHeroRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
    /// <summary>
    /// False unless set, so a plain collect request does not ask for reassignment.
    /// </summary>
    public bool Reassign { get; set; }
}

public class ArenaUnlockSlotMessage : GamestateOnlyMessage<ArenaUnlockSlotRequest>
{
    public override string Name => "arena/UnlockSlot";
}

public class ArenaUnlockSlotRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
}

public class ArenaUpgradeSlotMessage : GamestateOnlyMessage<ArenaUpgradeSlotRequest>
{
    public override string Name => "arena/UpgradeSlot";
}

public class ArenaUpgradeSlotRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
}
