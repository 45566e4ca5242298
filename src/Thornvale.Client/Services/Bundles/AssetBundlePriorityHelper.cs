namespace Thornvale.Client.Services.Bundles;

/// <summary>Where the priorities of a group of bundles begin. What is below a value is there once that stage of the game may start.</summary>
public enum AssetBundlePriority
{
    PREREQUISITES = 0,
    REQUIRED_FOR_TUTORIAL = 1000,
    REQUIRED_FOR_FIRST_REGION = 2000,
    NORMAL = 3000,
    OPTIONAL = 10000,
}

/// <summary>Which bundles are downloaded first: the lower, the sooner. Names are without "local_" or "remote_" and without the hash.</summary>
public static class AssetBundlePriorityHelper
{
    static readonly string[] Prerequisites =
    [
        "common", "particles", "narrators", "lobby", "market", "prestige", "scrolls", "shop", "hexmaps_common", "silverhorn", "tutorial_dragon",
        "starting_heroes_selection", "creature_icons", "avatars_base", "heroes0", "backgrounds0", "gear_icons", "gear_set", "gear0", "item_icons",
    ];
    static readonly string[] Tutorial =
        ["chatatlas", "loadingscreens", "heroes1", "heroes2", "heroes7", "heroes13", "heroes17", "heroes25", "heroes26", "heroes30", "backgrounds1", "mobs1"];
    static readonly string[] FirstRegion =
    [
        "feature_availability", "battle_pass", "animated_chests", "backgroundicons1", "dragon_unlocks", "cutscene1", "avatars_player", "faction_banners",
        "library_icons", "mobs2", "mobs3",
    ];

    static readonly (string[] Names, AssetBundlePriority From)[] Lists =
        [(Prerequisites, AssetBundlePriority.PREREQUISITES), (Tutorial, AssetBundlePriority.REQUIRED_FOR_TUTORIAL),
            (FirstRegion, AssetBundlePriority.REQUIRED_FOR_FIRST_REGION)];

    static readonly (string Beginning, int Priority)[] Families =
        [("heroes", 2100), ("gear", 2200), ("avatars", 1100), ("mobs", 3200), ("backgrounds", 3300), ("cutscene", 3400)];

    public static int GetPriority(string name)
    {
        foreach (var (names, from) in Lists)
            if (Array.IndexOf(names, name) is >= 0 and var position) return (int)from + position;
        foreach (var (beginning, priority) in Families)
            if (name.StartsWith(beginning, StringComparison.Ordinal)) return priority;
        return (int)AssetBundlePriority.NORMAL;
    }
}
