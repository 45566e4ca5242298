/*
 * Opens a given amount of one scroll and returns a reply that extends the buy-and-open one with a
 * rarity.
 */
namespace Thornvale.Core.Net.Routes;

public class OpenScrollsMessage : GamestateWithResponseMessage<OpenScrollsMessage.Request, OpenScrollsMessage.Response>
{
    public override string Name => "scroll/Open";

    public class Request : BaseRequestMsg
    {
        public string ScrollId { get; set; } = "";
        public int Amount { get; set; }
    }

    /// <summary>
    /// Inherits Prizes and Blessed, so a change to the base response reaches this reply too.
    /// </summary>
    public class Response : BuyAndOpenScrollMessage.Response
    {
        public CreatureRarity Rarity { get; set; }
    }
}
