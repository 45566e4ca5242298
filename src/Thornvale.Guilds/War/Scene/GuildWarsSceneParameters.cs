namespace Thornvale.Guilds.War;

/// <summary>Where the player is in the war, and whereto he comes back.</summary>
/// <param name="Parameters">What the panel shows: a field's id, a squad's id, a tab.</param>
public sealed record GuildWarsSceneParameters(GuildWarsFeaturePanel StartPanel = GuildWarsFeaturePanel.WAR, object? Parameters = null);
