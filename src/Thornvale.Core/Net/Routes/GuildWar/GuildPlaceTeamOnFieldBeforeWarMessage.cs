/*
 * Defines the call that puts a team on a field before the war; the one during the war has its own
 * route.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildPlaceTeamOnFieldBeforeWarMessage : GuildWithResponseMessage<GuildPlaceTeamOnFieldBeforeWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/PlaceTeamOnFieldBeforeWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        public string FieldId { get; set; } = "";
    }
}
