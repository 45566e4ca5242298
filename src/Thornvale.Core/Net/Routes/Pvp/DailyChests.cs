/*
 * Declares the messages around the daily arena chests. GetPvpDailyChestsMessage brings the
 * progress and the list of chests, and a chest from that list is then claimed by sending its
 * threshold. Chests left from the previous day have a claim of their own, which takes no
 * threshold.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimDailyArenaChestMessage : GamestateWithResponseMessage<ClaimDailyArenaChestMessage.Request, ClaimDailyArenaChestMessage.Response>
{
    public override string Name => "pvp/ClaimDailyChest";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Copy this from the Threshold of a listed chest: a chest with Threshold 5 is claimed by
        /// sending 5, not its position in the list.
        /// </summary>
        public int Threshold { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class ClaimPreviousArenaChestsMessage : GamestateWithResponseMessage<BaseRequestMsg, ClaimPreviousArenaChestsMessage.Response>
{
    public override string Name => "pvp/ClaimPreviousDailyChests";

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class GetPvpDailyChestsMessage : ResponseOnlyMessage<BaseRequestMsg, GetPvpDailyChestsMessage.Response>
{
    public override string Name => "pvp/GetDailyChestsV2";

    public class Response : BaseResponseMsg
    {
        public int Progress { get; set; }
        public int MaxProgress { get; set; }
        public List<DailyArenaThresholdChest> Chests { get; set; } = [];
        /// <summary>
        /// Tells the caller when ClaimPreviousArenaChestsMessage is worth sending, since Chests
        /// carries no day.
        /// </summary>
        public bool HasWaitingRewardsFromPreviousDay { get; set; }
    }
}

public class DailyArenaThresholdChest
{
    /// <summary>The number of battles that earns the chest. It names the chest in a claim.</summary>
    public int Threshold { get; set; }
    public bool Claimed { get; set; }
    /// <summary>
    /// Separate from Claimed: a chest whose threshold is not reached yet can have both flags false.
    /// </summary>
    public bool CanBeClaimed { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
}
