/*
 * Declares the pvp/ClaimPreviousDailyChests message, whose plain base request selects no chest and
 * whose response lists rewards.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimPreviousArenaChestsMessage : GamestateWithResponseMessage<BaseRequestMsg, ClaimPreviousArenaChestsMessage.Response>
{
    public override string Name => "pvp/ClaimPreviousDailyChests";

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
