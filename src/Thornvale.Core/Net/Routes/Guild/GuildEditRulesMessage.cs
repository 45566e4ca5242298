/*
 * Defines the guild/EditRules call, whose request carries the rules as one string.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildEditRulesMessage : GamestateWithGuildMessage<GuildEditRulesMessage.Request>
{
    public override string Name => "guild/EditRules";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("rules")] public string Rules { get; set; } = "";
    }
}
