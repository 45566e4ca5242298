namespace Thornvale.Client.Services.Bundles;

/// <summary>The bundles that code names itself, without the hash that ends their file names.</summary>
public static class BundleName
{
    public const string COMMON = "local_common";
    public const string PARTICLES = "local_particles";
    public const string GUILD_WAR = "remote_guild_war";
    public const string BATTLE_PASS = "local_battle_pass";
    public const string LOBBY = "local_lobby";
    public const string HEX_MAP_COMMONS = "local_hexmaps_common";
    public const string SCROLLS = "local_scrolls";
    public const string SHOP = "local_shop";
    public const string TUTORIAL_DRAGON = "local_tutorial_dragon";
    public const string NARRATORS_BUNDLE = "local_narrators";
    public const string PRESTIGE_BUNDLE = "local_prestige";
    public const string MARKET = "local_market";
    public const string ANIMATED_CHESTS = "remote_animated_chests";
    public const string FEATURE_AVAILABILITY_BUNDLE = "remote_feature_availability";
    public const string REMOTE_SHOP_PACKAGES = "remote_shop_packages";
    public const string POD = "remote_pod";
    public const string SCROLLS_BOOST = "remote_scrolls_boost";
    public const string CHALLENGES = "remote_challenges";
    public const string PRIME_CRM = "remote_prime_crm";
    public const string PASSIVE_EFFECTS = "local_passive_effects";
    public const string WAR_REWARDS_INFO = "remote_war_rewards_info";
    public const string TITANS_LEAGUE = "remote_titans_league";

    /// <summary>The bundle with the art of a hex map.</summary>
    public static string GetLocalMap(string mapId) => mapId == "silverhorn" ? $"local_{mapId}" : $"remote_{mapId}";

    /// <summary>The bundle of the lobby that the configuration names; the usual lobby when it names none.</summary>
    public static string GetLobbyMapName(string? lobbyMapBundleName) => string.IsNullOrEmpty(lobbyMapBundleName) ? LOBBY : $"local_{lobbyMapBundleName}";
}
