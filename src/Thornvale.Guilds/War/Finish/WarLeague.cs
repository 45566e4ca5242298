using SkiaSharp;

namespace Thornvale.Guilds.War;

/// <summary>How the leagues of guilds look and what they are called.</summary>
public static class WarLeague
{
    /// <summary>One for each league, dark enough for words.</summary>
    static readonly SKColor[] Colors =
    [
        Palette.Hex(0x6450ac), Palette.Hex(0x705664), Palette.Hex(0x935c54), Palette.Hex(0x6c7498), Palette.Hex(0x94743c), Palette.Hex(0x427e90), Palette.Hex(0x5a6ec8),
        Palette.Hex(0x9c489c),
    ];

    public static SKColor GetColor(GuildWarLeague league) => Colors[(int)league];

    /// <summary>The shield; the arena's leagues have the same.</summary>
    public static string Icon(string id) => id.ToLowerInvariant() is var league && league == "challenger" ? "league_challenger_icon" : $"league_{league}_1_icon";
    public static string NameIds(string id) => $"guild_war.leagues.{id.ToLowerInvariant()}.label";

    /// <summary>In which one a guild with so many points is.</summary>
    public static GuildWarLeagueConfig At(GuildWarLobbyConfig config, int points) => config.Leagues.LastOrDefault(league => league.RankingPoints <= points) ?? config.Leagues[0];
}
