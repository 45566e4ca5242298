/*
 * Sets the heroes of the arena PvP defense team together with the leader, who is given by slot and
 * not by hero id.
 */
namespace Thornvale.Core.Net.Routes;

public class SetDefenseTeamHeroesMessage : GamestateOnlyMessage<SetDefenseTeamHeroesMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamHeroes";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("heroes_ids")] public List<int> HeroesIds { get; set; } = [];
        [JsonProperty("leader_slot")] public int LeaderSlot { get; set; }
    }
}
