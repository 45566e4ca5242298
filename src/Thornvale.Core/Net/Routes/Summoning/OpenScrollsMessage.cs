using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class OpenScrollsMessage : GamestateWithResponseMessage<OpenScrollsMessage.Request, OpenScrollsMessage.Response>
{
    public override string Name => "scroll/Open";

    public class Request : BaseRequestMsg
    {
        public string ScrollId { get; set; } = "";
        public int Amount { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
        public bool Blessed { get; set; }
        public CreatureRarity Rarity { get; set; }
    }
}
