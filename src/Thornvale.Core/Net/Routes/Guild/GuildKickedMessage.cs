/*
 * Defines the guild/Kicked call, whose reply adds a reason to the inherited guild details.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildKickedMessage : GuildWithResponseMessage<BaseRequestMsg, GuildKickedMessage.Response>
{
    public override string Name => "guild/Kicked";

    public class Response : GuildDetailsMessage.Response
    {
        [JsonProperty("reason")] public string Reason { get; set; } = "";
    }
}
