/*
 * Declares the claim calls for calendar prizes, daily missions and playtime rewards, plus the call
 * that syncs playtime. Each message nests its own request and response, and all four use the base
 * that takes both a gamestate and a response. Claiming a playtime reward also sends TimeToSync, so
 * a claim carries the same time field as a separate sync.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimCalendarPrizeMessage : GamestateWithResponseMessage<ClaimCalendarPrizeMessage.Request, ClaimCalendarPrizeMessage.Response>
{
    public override string Name => "calendar/ClaimPrize";

    public class Request : BaseRequestMsg
    {
        public string CalendarConfigId { get; set; } = "";
    }

    public class Response
    {
        public RewardItem? Reward { get; set; }
    }
}

public class ClaimMissionMessage : GamestateWithResponseMessage<ClaimMissionMessage.Request, ClaimMissionMessage.Response>
{
    public override string Name => "dailyMissions/Claim";

    public class Request : BaseRequestMsg
    {
        public string MissionId { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class ClaimPlaytimeRewardMessage : GamestateWithResponseMessage<ClaimPlaytimeRewardMessage.Request, ClaimPlaytimeRewardMessage.Response>
{
    public override string Name => "playtimeRewards/Claim";

    public class Request : BaseRequestMsg
    {
        public int PlaytimeRewardsId { get; set; }
        public int RewardId { get; set; }
        public int TimeToSync { get; set; }
    }

    public class Response
    {
        public int RewardId { get; set; }
        public RewardItem? Reward { get; set; }
        /// <summary>
        /// Held apart from Reward, and each may be null on its own, so check both.
        /// </summary>
        public RewardItem? PrimeReward { get; set; }
    }
}

public class PlaytimeRewardsSyncTimeMessage : GamestateWithResponseMessage<PlaytimeRewardsSyncTimeMessage.Request, PlaytimeRewardsSyncTimeMessage.Response>
{
    public override string Name => "playtimeRewards/SyncTime";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Turns CanBeResent off for time syncs; the claim request with the same TimeToSync field
        /// keeps the inherited value.
        /// </summary>
        public override bool CanBeResent => false;
        public int PlaytimeRewardsId { get; set; }
        public int TimeToSync { get; set; }
    }

    public class Response
    {
        public int SyncedTime { get; set; }
    }
}
