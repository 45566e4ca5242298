/*
 * Defines the call that locks or unlocks a team during the war.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildSetTeamLockStatusDuringWarMessage : GuildWithResponseMessage<GuildSetTeamLockStatusDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeamLockStatusDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        /// <summary>
        /// One route serves both directions: true locks, false unlocks.
        /// </summary>
        public bool Lock { get; set; }
    }
}
