namespace Thornvale.Core.Model.State;

[JsonConverter(typeof(NotificationDetailsConverter))]
public class InGameNotificationDetails
{
    public NotificationType Type { get; set; }
}

public class LootboxNotificationDetails : InGameNotificationDetails { public string ScrollId { get; set; } = ""; }
public class InboxNotificationDetails : InGameNotificationDetails { public string MessageId { get; set; } = ""; }
public class NewsNotificationDetails : InGameNotificationDetails { public int NewsId { get; set; } }
public class HeroListNotificationDetails : InGameNotificationDetails { public string HeroId { get; set; } = ""; }
public class AscensionHeroNotificationDetails : InGameNotificationDetails { public int HeroId { get; set; } }
public class DailyMissionNotificationDetails : InGameNotificationDetails { public string MissionId { get; set; } = ""; }
public class UnlockedHeroNotificationDetails : InGameNotificationDetails { public string HeroId { get; set; } = ""; }
public class UnlockedDragonNotificationDetails : InGameNotificationDetails { public string DragonId { get; set; } = ""; }
public class GearListNotificationDetails : InGameNotificationDetails { public int GearId { get; set; } }
public class IapNotificationDetails : InGameNotificationDetails { public List<RewardItem> Items { get; set; } = []; }
public class NewContentNotificationDetails : InGameNotificationDetails { public ContentType ContentType { get; set; } }
public class NewHeroNotificationDetails : InGameNotificationDetails { public string CreatureConfigId { get; set; } = ""; }
public class NewRelicNotificationDetails : InGameNotificationDetails { public string RelicId { get; set; } = ""; }
public class NewTimeRecordNotificationDetails : InGameNotificationDetails { public string HexTileId { get; set; } = ""; }
public class NewEventNotificationDetails : InGameNotificationDetails { public int EventId { get; set; } }
public class NewReferralNotificationDetails : InGameNotificationDetails { public int ReferralId { get; set; } }
public class SubscriptionProblemNotificationDetails : InGameNotificationDetails { public string ProductId { get; set; } = ""; }
public class GuildWarFinishedDetails : InGameNotificationDetails { public string WarLocationId { get; set; } = ""; }
public class RelicListNotificationDetails : InGameNotificationDetails { public int RelicId { get; set; } }
public class HeroShardNotificationDetails : InGameNotificationDetails { public string HeroId { get; set; } = ""; }
public class DragonsTavernMissionNotificationDetails : InGameNotificationDetails { public string MissionId { get; set; } = ""; }
public class ScrollShardNotificationDetails : InGameNotificationDetails { public string ScrollShardsId { get; set; } = ""; }
public class RelicShardsNotificationDetails : InGameNotificationDetails { public string RelicId { get; set; } = ""; }
public class SkillbookShardsNotificationDetails : InGameNotificationDetails { public string SkillbookId { get; set; } = ""; }
public class AscensionFoodShardsNotificationDetails : InGameNotificationDetails { public string AscensionFoodId { get; set; } = ""; }

public class PlayerLevelUpNotificationDetails : InGameNotificationDetails
{
    public int Level { get; set; }
    public int Prestige { get; set; }
    public int PreviousLevel { get; set; }
    public int PreviousPrestige { get; set; }
    public List<GameItem> Prizes { get; set; } = [];
    public List<RewardItem> FreeBattlePassRewards { get; set; } = [];
    public List<RewardItem> PremiumBattlePassRewards { get; set; } = [];
}

public class ArenaTrainingNotificationDetails : InGameNotificationDetails
{
    public int HeroId { get; set; }
    public int SlotId { get; set; }
}

public class GuildKickedNotificationDetails : InGameNotificationDetails
{
    public string GuildId { get; set; } = "";
    public string Banner { get; set; } = "";
    public string GuildName { get; set; } = "";
    public string Reason { get; set; } = "";
    public bool KickedByServer { get; set; }
}

public class JoinedAGuildNotificationDetails : InGameNotificationDetails
{
    public string GuildId { get; set; } = "";
    public string GuildName { get; set; } = "";
    public string GuildBanner { get; set; } = "";
}

public class CrmPromotionNotificationDetails : InGameNotificationDetails
{
    public int PromotionId { get; set; }
    /// <summary>Where the promotion may pop up.</summary>
    public ScenesForCrm[] Scenes { get; set; } = [ScenesForCrm.REGION_MAP, ScenesForCrm.HEX_MAP];
}

public enum ScenesForCrm
{
    UNDEFINED,
    REGION_MAP,
    HEX_MAP,
    SCROLLS_ALTAR,
    FORGE,
    GUILDS,
    BATTLE_SUMMARY,
    LOBBY,
}

public class PlaytimeRewardNotificationDetails : InGameNotificationDetails
{
    public RewardItem? Reward { get; set; }
    public RewardItem? PrimeReward { get; set; }
}

public class StarRewardNotificationDetails : InGameNotificationDetails
{
    public string RegionId { get; set; } = "";
    public Difficulty Difficulty { get; set; }
}

/// <summary>Made by the client from a push message; the server never sends it.</summary>
public class PushNotificationDetails : InGameNotificationDetails
{
    public string Title { get; set; } = "";
    public string Body { get; set; } = "";
    public string Icon { get; set; } = "";
    public string DeepLink { get; set; } = "";
    public string AnalyticId { get; set; } = "";
}

public class UnlockedPathOfDestinyDifficultyNotificationDetails : InGameNotificationDetails
{
    public PodTier Tier { get; set; }
}
