/*
 * Sets the dragon of the arena PvP defense team, sent by id under the key dragon_id.
 */
namespace Thornvale.Core.Net.Routes;

public class SetDefenseTeamDragonMessage : GamestateOnlyMessage<SetDefenseTeamDragonMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamDragon";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
    }
}
