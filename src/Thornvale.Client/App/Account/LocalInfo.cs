namespace Thornvale.Client.App;

/// <summary>What only this computer knows of the account.</summary>
public record struct LocalInfo
{
    /// <summary>Names the account to the server; whoever holds it can play in the player's name.</summary>
    public string? InstallationId { get; set; }
    public bool HasFacebookLink { get; set; }
    public bool HasDefaultSocialLink { get; set; }
    /// <summary>The start leaves the default service alone.</summary>
    public bool DisabledDefaultSocialLink { get; set; }
    public bool HasAppleIdLink { get; set; }
}
