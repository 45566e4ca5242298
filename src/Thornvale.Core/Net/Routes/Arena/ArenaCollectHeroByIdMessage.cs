/*
 * Collects a hero from the arena by hero id, where ArenaCollectHeroMessage goes by slot.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaCollectHeroByIdMessage : GamestateOnlyMessage<ArenaCollectHeroByIdRequest>
{
    public override string Name => "arena/ArenaCollectHeroById";
}

public class ArenaCollectHeroByIdRequest : BaseRequestMsg
{
    public int HeroId { get; set; }
}
