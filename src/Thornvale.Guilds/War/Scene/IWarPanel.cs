namespace Thornvale.Guilds.War;

/// <summary>The model of one of the war's screens. Register it as a service, and <see cref="GuildWarsFeature"/> opens it.</summary>
public interface IWarPanel
{
    GuildWarsFeaturePanel Panel { get; }

    /// <summary>Covers the war's bar below.</summary>
    bool IsFullScreen => false;

    /// <summary>Before it is shown, also when the player comes back.</summary>
    /// <param name="parameters">Those that it was opened with.</param>
    void Setup(object? parameters) { }
}
