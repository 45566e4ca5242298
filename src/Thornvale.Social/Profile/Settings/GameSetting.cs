namespace Thornvale.Social.Profile;

/// <summary>A switch in the list of settings.</summary>
/// <param name="Key">Under which it is stored, and found in the texts.</param>
public sealed record GameSetting(string Key, bool IsOn);
