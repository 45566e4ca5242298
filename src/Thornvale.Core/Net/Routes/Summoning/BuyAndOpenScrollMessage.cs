/*
 * Buys a scroll and opens it in one request, answering with the prizes and a blessed flag.
 * OpenScrollsMessage.Response inherits this response.
 */
namespace Thornvale.Core.Net.Routes;

public class BuyAndOpenScrollMessage : GamestateWithResponseMessage<BuyAndOpenScrollMessage.Request, BuyAndOpenScrollMessage.Response>
{
    public override string Name => "scroll/BuyAndOpen";

    public class Request : BaseRequestMsg
    {
        public string ScrollId { get; set; } = "";
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
        public bool Blessed { get; set; }
    }
}
