namespace Thornvale.Core.Model.State;

public enum NotificationType
{
    EMPTY,
    LOOTBOX,
    INBOX,
    NEWS,
    HERO_LIST,
    ASCENSION_HERO,
    DAILY_MISSION,
    DAILY_MISSION_ACTION,
    WEEKLY_CALENDAR,
    UNLOCKED_HERO,
    UNLOCKED_DRAGON,
    PLAYER_LEVEL_UP,
    MARKET_REFRESH,
    TRAINING_COMPLETE,
    GEAR_LIST,
    WEEKLY_MISSION,
    WEEKLY_MISSION_ACTION,
    MONTHLY_MISSION,
    MONTHLY_MISSION_ACTION,
    KICKED_FROM_GUILD,
    JOINED_A_GUILD,
    HARD_UNLOCKED,
    IN_APP_PURCHASE,
    NEW_CONTENT_UNLOCKED,
    NEW_HERO_IN_INDEX,
    NEW_RELIC_IN_INDEX,
    NEW_TIME_RECORD,
    CRM_PROMOTION,
    NEW_CRM_PROMOTION,
    EVENT,
    NEW_REFERRAL,
    SUBSCRIPTION_PROBLEM,
    PLAYTIME_REWARD,
    STAR_REWARD,
    FREE_SCROLL,
    NEW_TITAN,
    ADDITIONAL_TITAN_KEY,
    NEW_GUILD_JOIN_REQUEST,
    TITAN_REWARD,
    GUILD_CHECK_IN_REWARD,
    FIRST_PURCHASE_REWARD,
    GUILD_WAR_FINISHED,
    REWARDED_AD,
    GUILD_MARKET_REFRESH,
    EVENT_MARKET_REFRESH,
    THEATRE_VIDEO_AD_AVAILABLE,
    PUSH_NOTIFICATION,
    PATH_OF_DESTINY_DIFFICULTY_UNLOCK,
    RELIC_LIST,
    HERO_SHARD,
    NEW_DRAGONS_TAVERN_MISSION,
    FREE_CRM_PROMOTION,
    SCROLL_SHARD,
    ARENA_MARKET_REFRESH,
    CUSTOM_MARKET_REFRESH,
    RELIC_SHARD,
    SKILLBOOK_SHARD,
    ASCENSION_FOOD_SHARD,
}

public static class NotificationTypeExtensions
{
    /// <summary>Shown as a reveal over the whole screen.</summary>
    public static bool IsFullScreen(this NotificationType type) =>
        type is NotificationType.UNLOCKED_HERO or NotificationType.UNLOCKED_DRAGON or NotificationType.PLAYER_LEVEL_UP;

    /// <summary>Shown as a banner at the side.</summary>
    public static bool IsSideBar(this NotificationType type) => type is NotificationType.DAILY_MISSION_ACTION or NotificationType.WEEKLY_MISSION_ACTION or
        NotificationType.MONTHLY_MISSION_ACTION or NotificationType.NEW_REFERRAL or NotificationType.PLAYTIME_REWARD or NotificationType.PUSH_NOTIFICATION;
}
