namespace Thornvale.Guilds.War;

/// <summary>Where the player is in the war, and whereto he comes back.</summary>
/// <param name="Parameters">What the panel shows: a field's id, a squad's id, a tab.</param>
/// <param name="Editor">Covers the panel while the player changes a part of what it shows. He finds it as he has left it when he comes back from elsewhere.</param>
public sealed record GuildWarsSceneParameters(GuildWarsFeaturePanel StartPanel = GuildWarsFeaturePanel.WAR, object? Parameters = null, object? Editor = null);
