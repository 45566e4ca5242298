using Thornvale.Core.Model.Config;

namespace Thornvale.Guilds.War;

/// <summary>How the leagues of guilds look and what they are called.</summary>
public static class WarLeague
{
    /// <summary>The shield; the arena's leagues have the same.</summary>
    public static string Icon(string id) => id.ToLowerInvariant() is var league && league == "challenger" ? "league_challenger_icon" : $"league_{league}_1_icon";
    public static string NameIds(string id) => $"guild_war.leagues.{id.ToLowerInvariant()}.label";

    /// <summary>In which one a guild with so many points is.</summary>
    public static GuildWarLeagueConfig At(GuildWarLobbyConfig config, int points) => config.Leagues.LastOrDefault(league => league.RankingPoints <= points) ?? config.Leagues[0];
}
