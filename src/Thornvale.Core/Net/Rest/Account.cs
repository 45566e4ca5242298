namespace Thornvale.Core.Net.Rest;

/// <summary>Who the player is, and where he plays: the answer to every sign-in.</summary>
public record struct Account
{
    [JsonProperty("gameserver")] public GameServer GameServer { get; set; }
    [JsonProperty("user")] public User User { get; set; }
    [JsonProperty("jwt_token")] public Jwt? JWT { get; set; }
}

public record struct GameServer
{
    [JsonProperty("group_id")] public int GroupId { get; set; }
    [JsonProperty("host")] public string Host { get; set; }
    /// <summary>Separated by commas.</summary>
    [JsonProperty("ports")] public string Ports { get; set; }
    [JsonProperty("sid")] public string SessionId { get; set; }
}

public record struct User
{
    [JsonProperty("avatar_url")] public string? AvatarUrl { get; set; }
    [JsonProperty("display_name")] public string? DisplayName { get; set; }
    [JsonProperty("real_name")] public string? RealName { get; set; }
    [JsonProperty("country")] public string? Country { get; set; }
    /// <summary>0 when no account is known.</summary>
    [JsonProperty("user_id")] public int UserId { get; set; }
    /// <summary>The sign-in services that the account is linked to.</summary>
    [JsonProperty("login_methods")] public string[]? LoginMethods { get; set; }
    /// <summary>Above 0 when the account stands in for another user.</summary>
    [JsonProperty("original_user_id")] public int OriginalUserId { get; set; }
}
