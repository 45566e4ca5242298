namespace Thornvale.Client.Services.Switches;

/// <summary>Which optional parts of the game the server has switched on. <see cref="Core.Shared.Features"/> names them.</summary>
public sealed class ActiveFeaturesService(Gamestate gamestate, GuildWarState guildWar)
{
    /// <summary>A running guild war has switches of its own beside the player's.</summary>
    public bool IsFeatureActive(string featureId) =>
        gamestate.ActiveFeatures.Contains(featureId) || guildWar.Started && guildWar.ActiveFeatures.Contains(featureId);

    /// <summary>Until then every switch is off.</summary>
    public bool IsGamestateReady() => gamestate.HeroId != 0;
}
