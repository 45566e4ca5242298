using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

/// <summary>Picks the class of the details by the notification's type.</summary>
sealed class NotificationDetailsConverter : VariantConverter<InGameNotificationDetails>
{
    protected override InGameNotificationDetails Create(JObject json, Type declaredType)
    {
        Enum.TryParse(json["Type"]?.ToString(), out NotificationType type);
        if (type != NotificationType.PUSH_NOTIFICATION && Enum.IsDefined(type)) return Create(type);
        json["Type"] = nameof(NotificationType.EMPTY);
        return new();
    }

    static InGameNotificationDetails Create(NotificationType type) => type switch
    {
        NotificationType.LOOTBOX => new LootboxNotificationDetails(),
        NotificationType.INBOX => new InboxNotificationDetails(),
        NotificationType.NEWS => new NewsNotificationDetails(),
        NotificationType.HERO_LIST => new HeroListNotificationDetails(),
        NotificationType.ASCENSION_HERO => new AscensionHeroNotificationDetails(),
        NotificationType.DAILY_MISSION or NotificationType.DAILY_MISSION_ACTION or NotificationType.WEEKLY_MISSION or NotificationType.WEEKLY_MISSION_ACTION or
            NotificationType.MONTHLY_MISSION or NotificationType.MONTHLY_MISSION_ACTION => new DailyMissionNotificationDetails(),
        NotificationType.UNLOCKED_HERO => new UnlockedHeroNotificationDetails(),
        NotificationType.UNLOCKED_DRAGON => new UnlockedDragonNotificationDetails(),
        NotificationType.PLAYER_LEVEL_UP => new PlayerLevelUpNotificationDetails(),
        NotificationType.TRAINING_COMPLETE => new ArenaTrainingNotificationDetails(),
        NotificationType.GEAR_LIST => new GearListNotificationDetails(),
        NotificationType.KICKED_FROM_GUILD => new GuildKickedNotificationDetails(),
        NotificationType.JOINED_A_GUILD => new JoinedAGuildNotificationDetails(),
        NotificationType.IN_APP_PURCHASE or NotificationType.REWARDED_AD => new IapNotificationDetails(),
        NotificationType.NEW_CONTENT_UNLOCKED => new NewContentNotificationDetails(),
        NotificationType.NEW_HERO_IN_INDEX => new NewHeroNotificationDetails(),
        NotificationType.NEW_RELIC_IN_INDEX => new NewRelicNotificationDetails(),
        NotificationType.NEW_TIME_RECORD => new NewTimeRecordNotificationDetails(),
        NotificationType.CRM_PROMOTION or NotificationType.NEW_CRM_PROMOTION or NotificationType.FIRST_PURCHASE_REWARD or
            NotificationType.FREE_CRM_PROMOTION => new CrmPromotionNotificationDetails(),
        NotificationType.EVENT => new NewEventNotificationDetails(),
        NotificationType.NEW_REFERRAL => new NewReferralNotificationDetails(),
        NotificationType.SUBSCRIPTION_PROBLEM => new SubscriptionProblemNotificationDetails(),
        NotificationType.PLAYTIME_REWARD => new PlaytimeRewardNotificationDetails(),
        NotificationType.STAR_REWARD => new StarRewardNotificationDetails(),
        NotificationType.GUILD_WAR_FINISHED => new GuildWarFinishedDetails(),
        NotificationType.PATH_OF_DESTINY_DIFFICULTY_UNLOCK => new UnlockedPathOfDestinyDifficultyNotificationDetails(),
        NotificationType.RELIC_LIST => new RelicListNotificationDetails(),
        NotificationType.HERO_SHARD => new HeroShardNotificationDetails(),
        NotificationType.NEW_DRAGONS_TAVERN_MISSION => new DragonsTavernMissionNotificationDetails(),
        NotificationType.SCROLL_SHARD => new ScrollShardNotificationDetails(),
        NotificationType.RELIC_SHARD => new RelicShardsNotificationDetails(),
        NotificationType.SKILLBOOK_SHARD => new SkillbookShardsNotificationDetails(),
        NotificationType.ASCENSION_FOOD_SHARD => new AscensionFoodShardsNotificationDetails(),
        _ => new InGameNotificationDetails(),
    };
}
