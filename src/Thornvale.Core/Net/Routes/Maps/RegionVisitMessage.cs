/*
 * Reports a region visit by map id and difficulty, without declaring a response type of its own.
 */
namespace Thornvale.Core.Net.Routes;

public class RegionVisitMessage : GamestateOnlyMessage<RegionVisitMessage.Request>
{
    public override string Name => "region/Visit";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }
}
