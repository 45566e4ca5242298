/*
 * Defines the call that puts a team on a field during the war, with the same request fields as
 * before it.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildPlaceTeamOnFieldDuringWarMessage : GuildWithResponseMessage<GuildPlaceTeamOnFieldDuringWarMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/PlaceTeamOnFieldDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
        public string FieldId { get; set; } = "";
    }
}
