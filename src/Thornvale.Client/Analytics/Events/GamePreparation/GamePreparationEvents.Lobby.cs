/*
 * Builds the analytics events for the lobby, the hex map and the screens before and after a
 * battle. Each method starts an event with CreateEvent, chains its parameters with AddParam and
 * returns the event to the caller; nothing in this part of the class sends it. Calls that give
 * CreateEvent two arguments name a category first, the others leave it to the base class, which
 * gets GAME_PREPARATION from the constructor in the Startup part. The nested enums and string
 * constants are the values callers pass in, and no fields are kept between calls.
 */
using System.Globalization;

namespace Thornvale.Client.Analytics;

/// <summary>The lobby, the maps, and what stands around a battle.</summary>
public sealed partial class GamePreparationEvents
{
    public enum LobbyClick
    {
        Back, Campaign, Heroes, Guild, PlayerProfile, Settings, DailyReward, DailyMission, inbox_topbar, Market, EnterArena, Shop, Scrolls,
        ScrollReward, Index, Dungeon, Event, Offers, Titan, Pvp, Referral, Lobby, Inbox, Lexicon, Library, Prime_icon, XP_boost_icon,
        Free_removal_icon, Offer_slot, DragonsTavern, dragon_cave, Theater, Guild_wars, Guild_shop, Guild_castle, Guild_war_map, Guild_players,
        Guild_rewards, Mini_portal,
    }
    /// <summary>
    /// Shared by LockedContentEvent and UnlockContentEvent, so a new member becomes available to
    /// both events.
    /// </summary>
    public enum ContentWindowAction { VIEW, GO, CLOSE }

    /// <summary>
    /// LockedContentEvent takes this as a plain string, so the compiler does not hold callers to
    /// these values.
    /// </summary>
    public static class ClickSource
    {
        public const string ICON = "Icon", BOTTOM_BAR = "BottomBar", PVP = "Pvp";
    }

    /// <summary>
    /// HexClickEvent sends one of these as Hex_Type, and appends the action id when that id
    /// contains "gold" or "coin": "Empty" with "gold_small" becomes "Empty_gold_small". The match
    /// is case-sensitive, and the action id must not be null because Contains is called on it.
    /// </summary>
    public static class HexMapFieldType
    {
        public const string EMPTY = "Empty", BATTLE = "Battle", IMPASSABLE = "Impassable",
            OPEN_REGION = "OpenRegion", UNLOCK_CONTENT = "UnlockContent", UNEXPLORED = "Unexplored";
    }

    public enum PrepareToFightClick { Crew, Boosters, Dragon, Machines, Speed_ticket }

    public static class VictoryScreenClick
    {
        public const string REPLAY = "Replay", PROCEED = "Proceed", EDIT_TEAM = "EditTeam", TIP = "Tip";
    }

    public enum HeroHintType { Lvl_up, Ascension, More_eq, Upgrade_eq, New_eq, Skill_lvl_up }

    public static class BattleStatsSource
    {
        /// <summary>
        /// BattleStatsClicked passes these through string.Format, so {0} must stay the one
        /// placeholder. DROPDOWN with battle index 3 gives "Dropdown_battle_no_3"; SUMMARY has no
        /// placeholder and comes out unchanged. The index is not shifted, whereas the tab beside it
        /// is: tab 0 is reported as "Wave_1".
        /// </summary>
        public const string SUMMARY = "Summary", SPEED_BATTLE = "SpeedBattle_battle_no_{0}", DROPDOWN = "Dropdown_battle_no_{0}";
    }

    public AnalyticsEvent LobbyClickEvent(LobbyClick click, string source) =>
        CreateEvent("lobby_click").AddParam("Button", click).AddParam("Source", source);

    /// <summary>
    /// Reports under the same event name as the shorter overload, so the two are told apart by the
    /// presence of Promotion_id.
    /// </summary>
    public AnalyticsEvent LobbyClickEvent(LobbyClick click, string promoId, string source) =>
        CreateEvent("lobby_click").AddParam("Button", click).AddParam("Promotion_id", promoId).AddParam("Source", source);

    /// <param name="clickSource">A <see cref="ClickSource"/>.</param>
    public AnalyticsEvent LockedContentEvent(ContentType contentType, ContentWindowAction windowAction, string clickSource, string featureSource) =>
        CreateEvent(EventCategories.NEW_FEATURE, "block_feature").AddParam("Content", contentType).AddParam("Action", windowAction)
            .AddParam("Type", clickSource).AddParam("Source", featureSource);

    /// <summary>
    /// The map id is not sent under a key of its own; it reaches the event through HexCoordinates,
    /// together with the axial position. The content is free text here, while LockedContentEvent
    /// takes a ContentType.
    /// </summary>
    public AnalyticsEvent UnlockContentEvent(ContentWindowAction contentWindowAction, string contentType, string mapId, string hexName,
        Axial hexCoords) =>
        CreateEvent(EventCategories.NEW_FEATURE, "new_feature").AddParam("Action", contentWindowAction).AddParam("Content", contentType)
            .AddParam("Hex_name", hexName).AddParam("Hex_coordinates", HexCoordinates(mapId, hexCoords));

    public AnalyticsEvent DragonClaimEvent(DragonData dragon) => CreateEvent("dragon_claim").AddParam("Dragon_id", Dragon(dragon));
    /// <summary>
    /// Takes a MapType where the battle events take a BattleType; both go through ToModeParam and
    /// end up under the same "Mode" key.
    /// </summary>
    public AnalyticsEvent OpenGrindViewClicked(MapType mode) => CreateEvent("grind_view").AddParam("Mode", mode.ToModeParam());

    public AnalyticsEvent PossibleDropClicked(Difficulty difficulty, BattleType mode) =>
        CreateEvent("possible_drops").AddParam("Difficulty", difficulty).AddParam("Mode", mode.ToModeParam());

    /// <param name="fieldType">A <see cref="HexMapFieldType"/>.</param>
    public AnalyticsEvent HexClickEvent(string mapId, string hexId, string actionId, string fieldType, Axial hexCoords, Difficulty difficulty,
        BattleType mode) =>
        CreateEvent("hex_click").AddParam("Hex_name", hexId).AddParam("Hex_coordinates", HexCoordinates(mapId, hexCoords))
            .AddParam("Hex_Type", actionId.Contains("gold") || actionId.Contains("coin") ? $"{fieldType}_{actionId}" : fieldType)
            .AddParam("Difficulty", difficulty).AddParam("Mode", mode.ToModeParam());

    /// <summary>
    /// The difficulty is a string here, not the Difficulty enum of the hex click, so the caller
    /// decides its spelling.
    /// </summary>
    public AnalyticsEvent NotEnoughEnergy(string battleId, string difficulty, string source, BattleType mode, string hexMapId, string hexTileName,
        Axial hexCoords) =>
        CreateEvent("not_enough_energy").AddParam("Battle_Id", battleId).AddParam("Difficulty", difficulty).AddParam("Source", source)
            .AddParam("Mode", mode.ToModeParam()).AddParam("Hex_name", hexTileName).AddParam("Hex_coordinates", HexCoordinates(hexMapId, hexCoords));

    public AnalyticsEvent PrepareToFightEvent(PrepareToFightClick click, BattleType battleType) =>
        CreateEvent("prepare_to_fight").AddParam("Click", click).AddParam("Mode", battleType.ToModeParam());

    /// <param name="click">A <see cref="VictoryScreenClick"/>.</param>
    public AnalyticsEvent VictoryScreenEvent(string click, string battleId, BattleType battleType) =>
        CreateEvent("victory_screen").AddParam("Click", click).AddParam("BattleId", battleId).AddParam("Mode", battleType.ToModeParam());

    /// <summary>
    /// Extends the event that the shorter overload builds, so a change to the name or parameters
    /// there reaches this one too. The appearance id goes out as "Hero" and the numeric id as
    /// "Hero_id"; swapping the two keys would mix text with numbers.
    /// </summary>
    public AnalyticsEvent VictoryScreenEvent(string click, string battleId, BattleType battleType, HeroHintType hintType, string appearanceId,
        int heroId) =>
        VictoryScreenEvent(click, battleId, battleType).AddParam("Tip_type", hintType).AddParam("Hero", appearanceId).AddParam("Hero_id", heroId);

    /// <param name="tab">The wave from 0, or -1 for all.</param>
    /// <param name="source">A <see cref="BattleStatsSource"/>, which the number of the battle completes.</param>
    public AnalyticsEvent BattleStatsClicked(int tab, bool view, string battleId, string source, int battleIndex) =>
        CreateEvent("battle_stats").AddParam("Tab", tab == -1 ? "All" : $"Wave_{tab + 1}").AddParam("View", view ? "Advanced" : "Simple")
            .AddParam("BattleId", battleId).AddParam("Source", string.Format(CultureInfo.InvariantCulture, source, battleIndex));
}
