namespace Thornvale.Client.Contracts.Profile;

/// <summary>Opens the player's own profile.</summary>
public sealed record PlayerProfilePanelParameters
{
    public bool HighlightChangeNick { get; set; }
}

/// <summary>Opens what everybody may know about another player.</summary>
public sealed record PlayerInfoParameters
{
    public SimpleOpponentInfo OpponentInfo { get; set; } = new();
}
