/*
 * Defines the guild/Update call, whose request carries the guild's id and a full set of its
 * settings.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildUpdateMessage : GamestateWithGuildMessage<GuildUpdateRequest>
{
    public override string Name => "guild/Update";
}

public class GuildUpdateRequest : BaseRequestMsg
{
    /// <summary>
    /// Without a JsonProperty the key follows the member name, so renaming one can change the
    /// protocol.
    /// </summary>
    public string clanId { get; set; } = "";
    public string countryCode { get; set; } = "";
    public string name { get; set; } = "";
    public string description { get; set; } = "";
    public GuildType type { get; set; }
    public JoinConditions joinConditions { get; set; }
    [JsonProperty("avatar")] public string banner { get; set; } = "";
    public Gender adminGender { get; set; }
}
