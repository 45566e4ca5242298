using System.Globalization;

namespace Thornvale.Client.Services.Bundles;

/// <summary>How the pictures of the game are named. Nothing is looked up here.</summary>
public static class AssetPaths
{
    public static string Avatar(string appearanceId) => appearanceId + "_avatar";
    public static string AvatarIcon(string appearanceId) => appearanceId + "_avatar_icon";
    public static string Card(string appearanceId) => appearanceId + "_card";
    /// <summary>Lies over the card for a moment. Only heroes have it.</summary>
    public static string Eyelids(string appearanceId) => appearanceId + "_eyelids";
    public static string Glow(TileColor color) => $"glow_{color.ToString().ToLowerInvariant()}";
    public static string Trail(TileColor color) => $"trail_{color.ToString().ToLowerInvariant()}";
    public static string BackgroundImage(string backgroundId) => backgroundId + "_bg";
    public static string BackgroundIcon(string backgroundId) => backgroundId.ToLower(CultureInfo.InvariantCulture) + "_icon";
    public static string HandicapIcon(int handicapLevel) => $"handicap_icon_{handicapLevel}";
    public static string PvpLeagueIcon(string league, bool small) => $"league_{league}_{(small ? "small" : "icon")}";

    /// <summary>The flame gets hotter with each victory in a row, up to the fifth.</summary>
    public static string WinStreakIcon(int level) => $"win_streak_{Math.Clamp(level, 1, 5)}";

    public static string FactionIcon(CreatureFaction faction, bool small, bool teaser = false) =>
        $"{faction.ToString().ToLowerInvariant()}_{(teaser ? "teaser" : small ? "icon" : "banner")}";

    public static string GearIcon(string gearId) => gearId;
    public static string GearBg(string gearSet) => gearSet + "_bg";
    public static string LibraryIcon(string name) => $"library_{name.ToLower(CultureInfo.InvariantCulture)}_icon";
    public static string ItemIcon(string name) => $"item_{name}_icon";
    public static string ItemIconSmall(string name) => $"item_{name}_icon_small";
    public static string GuildBanner(string bannerId) => "guild_" + bannerId;
    public static string RelicIcon(string relicIconId) => relicIconId;
    public static string RelicPicture(string relicIconId) => relicIconId + "_large";
    public static string BlessingIcon(CreatureRarity rarity) => rarity == CreatureRarity.LEGENDARY ? ItemIcon("legend_blessing") : "";

    public static string BoostIconBig(ScrollBoostType boostType) => boostType switch
    {
        ScrollBoostType.RARITY_BOOST => "rarity_boost_icon",
        ScrollBoostType.RARITY_BOOST_ASTRAL => "rarity_boost_astral_icon",
        ScrollBoostType.FREE_BLESSING => "free_blessing_icon",
        ScrollBoostType.FREE_BLESSING_ASTRAL => "free_blessing_astral_icon",
        _ => "",
    };

    public static string BoostIconSmall(ScrollBoostType boostType) => boostType switch
    {
        ScrollBoostType.RARITY_BOOST => "rarity_boost_icon_small",
        ScrollBoostType.RARITY_BOOST_ASTRAL => "rarity_boost_astral_icon_small",
        ScrollBoostType.FREE_BLESSING => ItemIcon("legend_blessing"),
        ScrollBoostType.FREE_BLESSING_ASTRAL => "free_blessing_astral_icon_small",
        _ => "",
    };
}
