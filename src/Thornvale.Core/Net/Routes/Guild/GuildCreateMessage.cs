/*
 * Defines the guild/Create call: the new guild's settings go in and its details come back.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildCreateMessage : GamestateWithResponseMessage<GuildCreateMessage.Request, GuildCreateMessage.Response>
{
    public override string Name => "guild/Create";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("countryCode")] public string CountryCode { get; set; } = "";
        /// <summary>
        /// The guild's name, separate from the outer Name, which is the route.
        /// </summary>
        [JsonProperty("name")] public string Name { get; set; } = "";
        [JsonProperty("description")] public string Description { get; set; } = "";
        [JsonProperty("type")] public GuildType Type { get; set; }
        [JsonProperty("joinConditions")] public JoinConditions JoinConditions { get; set; }
        /// <summary>
        /// Travels under the key avatar, not banner.
        /// </summary>
        [JsonProperty("avatar")] public string Banner { get; set; } = "";
        /// <summary>
        /// Travels as gender here, while GuildUpdateRequest calls its member adminGender.
        /// </summary>
        [JsonProperty("gender")] public Gender AdminGender { get; set; }
    }

    public class Response : GuildDetailsMessage.Response;
}
