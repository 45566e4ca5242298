namespace Thornvale.Client.Ui.Windows;

/// <summary>Which screen opened a creature's window, for the statistics of the game.</summary>
public static class CreatureWindowLocation
{
    public const string HEX_INFO = nameof(HEX_INFO), CHAT = nameof(CHAT), PREPARE_TO_BATTLE = nameof(PREPARE_TO_BATTLE), ALTAR = nameof(ALTAR),
        MARKET = nameof(MARKET), CALENDAR = nameof(CALENDAR), MULTIBATTLE = nameof(MULTIBATTLE), INBOX = nameof(INBOX), FUSION = nameof(FUSION),
        ARENA = nameof(ARENA), TITAN_SUMMARY = nameof(TITAN_SUMMARY), BATTLE_SUMMARY = nameof(BATTLE_SUMMARY), GUILD = nameof(GUILD),
        REFERRALS = nameof(REFERRALS), GAMEPLAY = nameof(GAMEPLAY), PVP = nameof(PVP), HERO_COLLECTION = nameof(HERO_COLLECTION), STORAGE = nameof(STORAGE),
        EQUIPMENT_CHANGE_HERO = nameof(EQUIPMENT_CHANGE_HERO), LEVEL_UP = nameof(LEVEL_UP), ASCENSION = nameof(ASCENSION),
        SKILL_LEVEL_UP = nameof(SKILL_LEVEL_UP), FIRST_PURCHASE_OFFER = nameof(FIRST_PURCHASE_OFFER), GUILD_WAR_SQUAD_LIST = nameof(GUILD_WAR_SQUAD_LIST),
        GUILD_WAR_FIELD_VIEW = nameof(GUILD_WAR_FIELD_VIEW), GUILD_WAR_SELECT_FIGHT = nameof(GUILD_WAR_SELECT_FIGHT),
        GUILD_WAR_EDIT_TEAM = nameof(GUILD_WAR_EDIT_TEAM), GUILD_WAR_VIEW_HEROES = nameof(GUILD_WAR_VIEW_HEROES), EVENT_BATTLE_LIST = nameof(EVENT_BATTLE_LIST),
        FORGE = nameof(FORGE), RELICS_INDEX = nameof(RELICS_INDEX), UNDEFINED = nameof(UNDEFINED), REWARDED_VIDEO = nameof(REWARDED_VIDEO), SHOP = nameof(SHOP),
        POD = nameof(POD), MISSIONS = nameof(MISSIONS), HEX_MAP = nameof(HEX_MAP), GUILD_WAR = nameof(GUILD_WAR),
        FEATURE_AVAILABILITY = nameof(FEATURE_AVAILABILITY), RESUME_AFTER_DEFEAT = nameof(RESUME_AFTER_DEFEAT), CHALLENGES = nameof(CHALLENGES),
        WISHLIST = nameof(WISHLIST), DRAGONS_TAVERN = nameof(DRAGONS_TAVERN), BLESSING = nameof(BLESSING), GAME_RESOURCES = nameof(GAME_RESOURCES),
        SPARRING = nameof(SPARRING), GUILD_WAR_TEAM_SELECTION = nameof(GUILD_WAR_TEAM_SELECTION), COMPETITION_SUMMARY = nameof(COMPETITION_SUMMARY);

    /// <summary>Where the player sees his team before such a battle.</summary>
    public static string OfTeam(BattleType battle) => battle switch
    {
        BattleType.PVP_OFFENSE => PVP,
        BattleType.SPARRING or BattleType.TEST_PVP_DEFENSE_TEAM => SPARRING,
        BattleType.GUILD_WAR or BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE => GUILD_WAR_TEAM_SELECTION,
        _ => PREPARE_TO_BATTLE,
    };

    /// <summary>Where he sees another player's.</summary>
    public static string OfRivals(BattleType battle) => battle is BattleType.GUILD_WAR or BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE ? GUILD_WAR_EDIT_TEAM : PVP;

    /// <summary>Where he sees how they have fought.</summary>
    public static string OfSummary(BattleType battle) => battle switch
    {
        BattleType.COMPETITION => COMPETITION_SUMMARY,
        BattleType.TITAN => TITAN_SUMMARY,
        BattleType.PVP_OFFENSE or BattleType.SPARRING or BattleType.TEST_PVP_DEFENSE_TEAM => PVP,
        _ => BATTLE_SUMMARY,
    };
}
