/*
 * Declares the pvp/SetDefenseTeamHeroes message, which sends the hero list together with the
 * leader slot.
 */
namespace Thornvale.Core.Net.Routes;

public class OldSetDefenseTeamHeroesMessage : GamestateOnlyMessage<OldSetDefenseTeamHeroesMessage.Request>
{
    public override string Name => "pvp/SetDefenseTeamHeroes";

    public class Request : BaseRequestMsg
    {
        public List<int> Heroes { get; set; } = [];
        public int LeaderSlot { get; set; }
    }
}
