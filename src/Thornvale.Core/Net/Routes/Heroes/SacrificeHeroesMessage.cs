/*
 * Describes the skillTree/SacrificeHeroes route, whose request names one hero and lists the
 * creatures and items given up.
 */
namespace Thornvale.Core.Net.Routes;

public class SacrificeHeroesMessage : GamestateOnlyMessage<SacrificeHeroesMessage.Request>
{
    public override string Name => "skillTree/SacrificeHeroes";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public List<int> Creatures { get; set; } = [];
        public List<string> Items { get; set; } = [];
    }
}
