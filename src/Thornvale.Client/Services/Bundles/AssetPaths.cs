using System.Globalization;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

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
    public static string BackgroundPvp(string backgroundId) => backgroundId + "_pvp";
    public static string BackgroundIcon(string backgroundId) => backgroundId.ToLower(CultureInfo.InvariantCulture) + "_icon";
    public static string HandicapIcon(int handicapLevel) => $"handicap_icon_{handicapLevel}";
    public static string HandicapIconAtlas() => "handicap_icons";
    public static string LoadingScreens(string screenId) => screenId;

    /// <param name="interactiveId">The place on the war map; what stands before its first "_" is its kind.</param>
    public static string ChatFieldIcon(string interactiveId, bool isMyGuild) =>
        $"{interactiveId.Split('_')[0].ToLower(CultureInfo.InvariantCulture)}_{(isMyGuild ? "red" : "blue")}";

    public static string RegionIcon(string regionId) => $"region_{regionId}_icon";
    public static string TitanAnimatedIcon(string titanAppearanceId) => titanAppearanceId + "_icon";
    public static string DragonUnlockFx(string appearanceId) => appearanceId + "_unlock_fx";
    public static string PvpLeagueIcon(string league, bool small) => $"league_{league}_{(small ? "small" : "icon")}";

    public static string FactionIcon(CreatureFaction faction, bool small, bool teaser = false) =>
        $"{faction.ToString().ToLowerInvariant()}_{(teaser ? "teaser" : small ? "icon" : "banner")}";

    public static string GearIcon(string gearId) => gearId;
    public static string GearSmallItem(string gearId) => gearId + "_texture";
    public static string GearBg(string gearSet) => gearSet + "_bg";
    public static string LibraryIcon(string name) => $"library_{name.ToLower(CultureInfo.InvariantCulture)}_icon";
    public static string ItemIcon(string name) => $"item_{name}_icon";
    public static string ItemIconSmall(string name) => $"item_{name}_icon_small";
    public static string DustIcon(StardustSize size, Dust dust) =>
        $"item_{dust.ToString().ToLower(CultureInfo.InvariantCulture)}_{size.ToString().ToLower(CultureInfo.InvariantCulture)}_icon";
    public static string GuildBanner(string bannerId) => "guild_" + bannerId;
    public static string DragonSmallAvatar(string dragonId) => dragonId;
    public static string DragonSmallFrame(string dragonId) => dragonId + "_frame";
    public static string DragonBanner(string dragonId) => dragonId + "_banner";
    public static string RelicIcon(string relicIconId) => relicIconId;
    public static string RelicPicture(string relicIconId) => relicIconId + "_large";
    public static string RelicBackground(CreatureRarity rarity) => $"relic_details_background_{rarity}";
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

    public static string NewSpecialGachaWindowBanner() => "special_gacha_bg";
    public static string SkillTreeNodeIcon(string nodeIconId) => nodeIconId;
}
