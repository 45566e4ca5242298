namespace Thornvale.Core.Model.State;

/// <summary>A reward that waits to be collected.</summary>
public class WaitingReward
{
    public int Id { get; set; }
    public RewardItem Item { get; set; } = new();
    public long ValidTimestamp { get; set; }
    public WaitingRewardType Type { get; set; }
    public string Source { get; set; } = "";
}

public class PlayerInboxRewardsCollection : Collection<int, WaitingReward>
{
    public int Capacity { get; set; }
}

public enum WaitingRewardType
{
    UNDEFINED,
    INBOX,
    FULL_STORAGE,
    GIFT,
    SPECIAL_OFFER,
    QUESTS,
    CALENDAR,
    GUILD,
    EVENT,
    LEVEL_UP,
    ARENA,
    REDEEM_CODE,
    GUILD_OFFER,
    GUILD_WAR,
    BATTLE_PASS,
    PATH_OF_DESTINY,
    GIVEAWAY,
    SCROLL,
    PLAYER_GIFT,
}
