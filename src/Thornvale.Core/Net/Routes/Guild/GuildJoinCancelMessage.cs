/*
 * Defines the guild/JoinCancel call, whose request names the guild under the key clanId.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildJoinCancelMessage : GamestateWithGuildMessage<GuildJoinCancelMessage.Request>
{
    public override string Name => "guild/JoinCancel";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("clanId")] public string ClanId { get; set; } = "";
    }
}
