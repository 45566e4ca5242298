namespace Thornvale.Core.Model.State;

public class GuildWarRewards
{
    public List<RewardInfo> RewardsInfo { get; set; } = [];
}

public class RewardInfo
{
    public enum RewardState { UNDEFINED, CLOSED, CLOSED_TREASURE, OPENED_NORMAL, OPENED_TREASURE }

    public RewardState State { get; set; }
    public int ClaimedUserId { get; set; }
    public string ClaimedUserName { get; set; } = "";
}
