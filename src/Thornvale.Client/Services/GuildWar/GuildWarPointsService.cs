using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>The points of the war.</summary>
public sealed class GuildWarPointsService(GuildWarService war, GuildWarState state, Gamestate gamestate, GameConfig config, ActiveFeaturesService features)
{
    /// <summary>With which a guild begins.</summary>
    const int Start = 1000;

    public int GetGuildPoints(GuildSource source) =>
        state.WarState.GuildPointStateCollection.GetItem(source == GuildSource.PLAYER ? gamestate.ClanId : war.GetGuildId(source))?.GuildPoints ?? Start;

    /// <summary>Of a member of the player's guild.</summary>
    public WarState.UserPointsType? GetWarPointsForUser(int userId) =>
        state.WarState.GuildPointStateCollection.GetItem(gamestate.ClanId)?.UsersPoints.GetValueOrDefault(userId);

    /// <summary>Those of a member that others see.</summary>
    public (int Attack, int Defense) GetShownPoints(WarState.UserPointsType points) =>
        points.GetPoints(uncapped: features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM));

    public IndividualWarPoints GetIndividualWarPoints() => gamestate.Wars.IndividualPoints.GetValueOrDefault(war.CurrentWarId) ?? new();
    public IndividualChestPoints GetIndividualChestPoints() => config.GuildWarPointsConfig.IndividualChestPoints;
}
