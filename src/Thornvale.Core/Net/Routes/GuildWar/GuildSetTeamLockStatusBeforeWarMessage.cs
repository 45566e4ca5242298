/*
 * Defines the call that locks or unlocks a team before the war.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildSetTeamLockStatusBeforeWarMessage : GuildWithResponseMessage<GuildSetTeamLockStatusBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeamLockStatusBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        /// <summary>
        /// One route serves both directions: true locks, false unlocks.
        /// </summary>
        public bool Lock { get; set; }
    }
}
