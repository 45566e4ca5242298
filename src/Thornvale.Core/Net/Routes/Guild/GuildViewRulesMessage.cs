/*
 * Names the guild/ViewRules route; its request type adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildViewRulesMessage : GamestateWithGuildMessage<GuildViewRulesMessage.Request>
{
    public override string Name => "guild/ViewRules";

    public class Request : BaseRequestMsg;
}
