/*
 * Collects a hero from the arena by slot id; Reassign stays false unless the caller sets it.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaCollectHeroMessage : GamestateOnlyMessage<ArenaCollectHeroRequest>
{
    public override string Name => "arena/ArenaCollectHero";
}

public class ArenaCollectHeroRequest : BaseRequestMsg
{
    public int SlotId { get; set; }
    public bool Reassign { get; set; }
}
