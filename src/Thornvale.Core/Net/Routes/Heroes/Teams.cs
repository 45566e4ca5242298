/*
 * Carries a list of teams to the update route; the request starts with an empty list.
 */
namespace Thornvale.Core.Net.Routes;

public class TeamsUpdateMessage : GamestateWithGuildMessage<TeamsUpdateMessage.Request>
{
    public override string Name => "teams/Update";

    public class Request : BaseRequestMsg
    {
        public List<Team> Teams { get; set; } = [];
    }
}
