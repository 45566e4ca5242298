/*
 * Declares the pvp/ClaimDailyChest message, which picks a chest by its threshold value and
 * receives the rewards as a list.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimDailyArenaChestMessage : GamestateWithResponseMessage<ClaimDailyArenaChestMessage.Request, ClaimDailyArenaChestMessage.Response>
{
    public override string Name => "pvp/ClaimDailyChest";

    public class Request : BaseRequestMsg
    {
        public int Threshold { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
