namespace Thornvale.Client.App;

/// <summary>A service with which the player finds his account on another computer.</summary>
public enum SignInMethod { DEFAULT_SOCIAL, FACEBOOK }
