/*
 * Declares the calendar/ClaimPrize message, which sends just the calendar's config id and receives
 * a single reward that may be null.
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
