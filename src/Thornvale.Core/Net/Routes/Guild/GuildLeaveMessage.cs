/*
 * Defines the guild/Leave call, whose request can name the next admin.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildLeaveMessage : GamestateWithGuildMessage<GuildLeaveMessage.Request>
{
    public override string Name => "guild/Leave";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// A string, whereas GuildKickMessage sends its user id as an int.
        /// </summary>
        [JsonProperty("nextAdminId")] public string NextAdminId { get; set; } = "";
    }
}
