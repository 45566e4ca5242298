/*
 * Declares the pvp/SetDefenseTeamDragon message, which sends a dragon id and names no response
 * type.
 */
namespace Thornvale.Core.Net.Routes;

public class OldSetDefenseTeamDragonMessage : GamestateOnlyMessage<OldSetDefenseTeamDragonMessage.Request>
{
    public override string Name => "pvp/SetDefenseTeamDragon";

    public class Request : BaseRequestMsg
    {
        public int DragonId { get; set; }
    }
}
