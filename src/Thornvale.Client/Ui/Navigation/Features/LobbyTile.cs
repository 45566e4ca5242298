using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>A way into a part of the game that stands on the lobby's map. The world puts it there by its type.</summary>
/// <param name="Label">The key of its name.</param>
public sealed record LobbyTile(string Type, string Label, Destination Way)
{
    static readonly List<LobbyTile> _all = [];

    public static readonly LobbyTile
        Campaign = Add(new("OPEN_CAMPAIGN", "lobby.label.campaign", Destinations.Campaign) { Click = LobbyClick.Campaign }),
        Market = Add(new("OPEN_MARKET", "lobby.label.market", Destinations.Market) { Click = LobbyClick.Market, ShowsOpening = true }),
        Dungeons = Add(new("OPEN_DUNGEON", "lobby.label.dungeon", Destinations.Dungeons) { Click = LobbyClick.Dungeon, ShowsOpening = true }),
        Training = Add(new("OPEN_TRAINING", "lobby.label.training", Destinations.Training) { Click = LobbyClick.EnterArena, ShowsOpening = true }),
        Pvp = Add(new("OPEN_PVP", "lobby.label.pvp", Destinations.Pvp) { Click = LobbyClick.Pvp, ShowsOpening = true }),
        Dragons = Add(new("OPEN_DRAGONS", "lobby.label.dragons", Destinations.Dragons) { Click = LobbyClick.dragon_cave, ShowsOpening = true }),
        GuildWars = Add(new("OPEN_GUILD", "lobby.label.guild_war", Destinations.GuildWars) { Click = LobbyClick.Guild_wars }),
        Lexicon = Add(new("OPEN_LEXICON", "lobby.label.lexicon", Destinations.Index) { Click = LobbyClick.Lexicon, OpensAfterLesson = true }),
        Library = Add(new("OPEN_LIBRARY", "lobby.label.library", Destinations.Library) { Click = LobbyClick.Library, OpensAfterLesson = true }),
        Theatre = Add(new("OPEN_THEATRE", "lobby.label.theater", Destinations.Theatre) { Click = LobbyClick.Theater, OpensAfterLesson = true }),
        Challenges = Add(new("OPEN_CHALLENGES", "lobby.challenges.icon", Destinations.Challenges)),
        Forge = Add(new("OPEN_FORGE", "lobby.label.forge", Destinations.Forge)),
        MiniPortal = Add(new("OPEN_MINI_PORTAL", "lobby.label.mini_portal", Destinations.MiniPortal));

    public static IReadOnlyList<LobbyTile> All => _all;

    /// <summary>As what the statistics know a click, where they do.</summary>
    public LobbyClick? Click { get; init; }

    /// <summary>The player sees its lock spring off.</summary>
    public bool ShowsOpening { get; init; }

    /// <summary>Closed while a lesson has other plans.</summary>
    public bool OpensAfterLesson { get; init; }

    /// <returns>Nothing for scenery.</returns>
    public static LobbyTile? Find(string type) => _all.Find(tile => tile.Type == type);

    static LobbyTile Add(LobbyTile tile)
    {
        _all.Add(tile);
        return tile;
    }
}
