namespace Thornvale.Client.Ui.Navigation;

/// <summary>The names of the features: what one navigates to, and the first word of a link.</summary>
public static class ApplicationFeatures
{
    public const string
        // The way into the game, and out of it
        TERMS_OF_SERVICE = "TermsOfService",
        LOADING_SCREEN = "LoadingScreen",
        DISCONNECTED = "Disconnected",
        INVALID_VERSION = "InvalidVersion",
        LOGOUT = "Logout",
        CUTSCENE = "Cutscene",

        // The world
        LOBBY = "Lobby",
        REGION_MAP = "RegionMap",
        HEX_MAP = "HexMap",
        MINI_PORTAL = "MiniPortal",

        // Heroes and dragons
        HEROES = "Heroes",
        INDEX = "Index",
        DRAGONS = "Dragons",
        SCROLLS_ALTAR = "ScrollsAltarScene",
        STARTING_HERO_SELECTION = "StartingHeroSelection",

        // Trade
        SHOP = "Shop",
        MARKET = "Market",
        FORGE = "ForgeScene",
        MIXERS = "Mixers",
        GIFTS_SENDING = "GiftsSending",

        // What the player is offered from day to day
        MISSIONS = "Missions",
        CALENDARS = "CalendarsScene",
        INBOX = "Inbox",
        EVENTS = "Events",
        BATTLE_EVENTS = "BattleEvent",
        BATTLE_PASS = "BattlePass",
        PATH_OF_DESTINY = "PathOfDestiny",
        CHALLENGES = "Challenges",

        // Other players
        GUILDS = "Guilds",
        GUILD_WAR = "GuildWars",
        ARENA = "Arena",
        PVP = "PvP",
        CHAT = "Chat",
        PLAYER_INFO = "PlayerInfo",
        PLAYER_PROFILE = "PlayerProfile",
        REFERRALS = "Referrals",
        LIBRARY = "Library",

        // Notification that fill the screen
        LEVEL_UP_NOTIFICATION = "LevelUpNotification",
        NEW_HERO_NOTIFICATION = "NewHeroNotification",
        NEW_DRAGON_NOTIFICATION = "NewDragonNotification",

        // Battles
        CAMPAIGN_BATTLE = "CampaignBattle",
        DUNGEON_BATTLE = "DungeonBattle",
        TUTORIAL_BATTLE = "TutorialBattle",
        TUTORIAL_HEX_BATTLE = "TutorialHexBattle",
        TITAN_BATTLE = "TitanBattle",
        COMPETITION_BATTLE = "Competition",
        GUILD_WAR_BATTLE = "GuildWarBattle",
        GUILD_WAR_TEST_BATTLE = "GuildWarTestBattle",
        PVP_BATTLE = "PvpBattle",
        TEST_PVP_DEFENSE_ARENA_BATTLE = "TestPvpDefenseArenaBattle",
        EVENT_BATTLE = "EventBattle",
        SPARRING = "Sparring",
        SET_SPARRING_TEAM = "SetSparringTeam",

        // For developers
        DEBUG_BATTLE = "DebugBattle",
        LOADING_SCREENS_DEBUG = "LoadingScreensDebug";
}
