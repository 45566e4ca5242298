namespace Thornvale.Core.Shared;

/// <summary>The names of the switches with which the server turns parts of the game on.</summary>
public static class Features
{
    // Application, account, diagnostics and analytics
    public const string SIGN_IN_WITH_APPLE_ID = nameof(SIGN_IN_WITH_APPLE_ID);
    public const string SIMPLE_LOGIN_UNLINK = nameof(SIMPLE_LOGIN_UNLINK);
    public const string ACCOUNT_DEBUG_LOGOUT = nameof(ACCOUNT_DEBUG_LOGOUT);
    public const string DIAGNOSTICS_SERVICE = nameof(DIAGNOSTICS_SERVICE);
    public const string DIAGNOSTIC_CONNECTION_FLOW = nameof(DIAGNOSTIC_CONNECTION_FLOW);
    public const string LOW_MEMORY_GC = nameof(LOW_MEMORY_GC);
    public const string ENABLE_FACEBOOK_TRACKER = nameof(ENABLE_FACEBOOK_TRACKER);
    public const string ENABLE_APPSFLYER_TRACKER = nameof(ENABLE_APPSFLYER_TRACKER);
    public const string ENABLE_APPSFLYER_PAYMENT_EVENTS = nameof(ENABLE_APPSFLYER_PAYMENT_EVENTS);
    public const string IOS_FIREBASE_IN_APP_PURCHASE_EVENTS = nameof(IOS_FIREBASE_IN_APP_PURCHASE_EVENTS);
    public const string UE_SEND_CLICKS = nameof(UE_SEND_CLICKS);
    public const string UE_CONTROL_FEATURES = nameof(UE_CONTROL_FEATURES);

    // Shop and subscriptions
    public const string SUBSCRIPTIONS = nameof(SUBSCRIPTIONS);
    public const string PRIME_BOOST = nameof(PRIME_BOOST);
    public const string SHOP_UNAVAILABLE = nameof(SHOP_UNAVAILABLE);
    public const string SHOP_FORCE_AVAILABLE = nameof(SHOP_FORCE_AVAILABLE);
    public const string DISABLE_SHOP = nameof(DISABLE_SHOP);

    // Battle rules and battle screens
    public const string BATTLE_GC = nameof(BATTLE_GC);
    public const string AUTO_COMMON_EFFECTS = nameof(AUTO_COMMON_EFFECTS);
    public const string BATTLE_KEEP_SPEED_ON_DEATH = nameof(BATTLE_KEEP_SPEED_ON_DEATH);
    public const string LOWEST_HP_ON_START_TURN_FIX = nameof(LOWEST_HP_ON_START_TURN_FIX);
    public const string TRIGGER_AFTER_EVERY_ATTACK_SKILL = nameof(TRIGGER_AFTER_EVERY_ATTACK_SKILL);
    public const string INCLUDE_DRAGON_COLOR_IN_DMG_CALCULATIONS = nameof(INCLUDE_DRAGON_COLOR_IN_DMG_CALCULATIONS);
    public const string FREEZE_TUTORIAL_SPEED_GAIN = nameof(FREEZE_TUTORIAL_SPEED_GAIN);
    public const string DISPLAY_PVP_RAGE_COUNTER = nameof(DISPLAY_PVP_RAGE_COUNTER);
    public const string REMOVE_ENEMY_LEVEL_BADGE = nameof(REMOVE_ENEMY_LEVEL_BADGE);
    public const string NEW_VITAL_BAR_WIDTH = nameof(NEW_VITAL_BAR_WIDTH);
    public const string CREATURE_SKILL_ANIMATION_REFACTOR = nameof(CREATURE_SKILL_ANIMATION_REFACTOR);
    public const string DEBUG_DISPLAY_ENEMY_STATS = nameof(DEBUG_DISPLAY_ENEMY_STATS);

    // Heroes, gear, progression, summoning and the index
    public const string RELICS = nameof(RELICS);
    public const string MORE_HERO_SLOTS_PRIME = nameof(MORE_HERO_SLOTS_PRIME);
    public const string HERO_SKILL_TREE = nameof(HERO_SKILL_TREE);
    public const string POWER_UP_UPGRADE_GEAR_BOOSTER = nameof(POWER_UP_UPGRADE_GEAR_BOOSTER);
    public const string COLOR_SCROLLS = nameof(COLOR_SCROLLS);
    public const string WISHLIST = nameof(WISHLIST);
    public const string WISHLIST_PITY_COUNTER = nameof(WISHLIST_PITY_COUNTER);
    public const string SPECIAL_GACHA = nameof(SPECIAL_GACHA);
    public const string SELL_SHARDS = nameof(SELL_SHARDS);
    public const string LEXICON_FILTER = nameof(LEXICON_FILTER);
    public const string RELICS_INDEX = nameof(RELICS_INDEX);
    public const string ISLANDERS_FACTION = nameof(ISLANDERS_FACTION);

    // Lobby, markets, dragons and timed content
    public const string WIDE_LOBBY = nameof(WIDE_LOBBY);
    public const string DRAGONS = nameof(DRAGONS);
    public const string FORGE = nameof(FORGE);
    public const string EVENT_MARKET = nameof(EVENT_MARKET);
    public const string ARENA_MARKET = nameof(ARENA_MARKET);
    public const string FREE_MARKET_REFRESH = nameof(FREE_MARKET_REFRESH);
    public const string CUSTOMIZABLE_MARKET_SLOTS = nameof(CUSTOMIZABLE_MARKET_SLOTS);
    public const string CHALLENGES = nameof(CHALLENGES);
    public const string CALENDAR_LAYOUT = nameof(CALENDAR_LAYOUT);
    public const string EVENTS_TABS = nameof(EVENTS_TABS);
    public const string FIX_FOR_MULTIPLE_TOURNAMENT_REWARDS = nameof(FIX_FOR_MULTIPLE_TOURNAMENT_REWARDS);
    public const string BATTLE_EVENTS_IMPROVEMENTS = nameof(BATTLE_EVENTS_IMPROVEMENTS);

    // Arena, PvP, sparring and team selection
    public const string NEW_ARENA_PVP = nameof(NEW_ARENA_PVP);
    public const string TOTAL_PVP_LOCK = nameof(TOTAL_PVP_LOCK);
    public const string FASTER_TRAINING_PRIME = nameof(FASTER_TRAINING_PRIME);
    public const string TEST_PVP_DEFENSE_ARENA_BATTLE = nameof(TEST_PVP_DEFENSE_ARENA_BATTLE);
    public const string SPARRING = nameof(SPARRING);
    public const string TEAM_PRESETS = nameof(TEAM_PRESETS);
    public const string ADVANCED_MULTI_BATTLE_SELL_SETTINGS = nameof(ADVANCED_MULTI_BATTLE_SELL_SETTINGS);

    // Guilds, guild titans and chat
    public const string GUILD_QUICK_JOIN = nameof(GUILD_QUICK_JOIN);
    public const string FREE_TITAN_DUPLICATION = nameof(FREE_TITAN_DUPLICATION);
    public const string BETTER_TITANS_REWARDS_INFO = nameof(BETTER_TITANS_REWARDS_INFO);
    public const string ANNOUNCEMENT_CHAT = nameof(ANNOUNCEMENT_CHAT);
    public const string GUILD_WAR_ALLIES_CHAT = nameof(GUILD_WAR_ALLIES_CHAT);
    public const string BLOCK_CHAT_USER = nameof(BLOCK_CHAT_USER);

    // Guild war
    public const string GUILD_WAR_LOBBY_INFO_WIDGET = nameof(GUILD_WAR_LOBBY_INFO_WIDGET);
    public const string NEW_GUILD_WAR_REWARDS_SYSTEM = nameof(NEW_GUILD_WAR_REWARDS_SYSTEM);
    public const string NEW_WAR_REWARDS_INFO_WINDOWS = nameof(NEW_WAR_REWARDS_INFO_WINDOWS);
    public const string AUTOFILL_TEAMS = nameof(AUTOFILL_TEAMS);
    public const string TEST_DEFENSE_GUILD_WAR_BATTLE = nameof(TEST_DEFENSE_GUILD_WAR_BATTLE);
    public const string MINIMUM_TRAPS_PURCHASE_LIMIT = nameof(MINIMUM_TRAPS_PURCHASE_LIMIT);
    public const string NEW_TRAPS_AND_MACHINES = nameof(NEW_TRAPS_AND_MACHINES);
}

/// <summary>The switches that a guild war has of its own while it runs.</summary>
public static class GuildWarFeatures
{
    public const string BASE_INTERACTIVE_FIELD = nameof(BASE_INTERACTIVE_FIELD);
    public const string AIM_TYPES = nameof(AIM_TYPES);
    /// <summary>Also one of <see cref="Features"/>.</summary>
    public const string NEW_TRAPS_AND_MACHINES = nameof(NEW_TRAPS_AND_MACHINES);
}
