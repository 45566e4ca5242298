/*
 * Takes off a hero's gear in one call, needing only the hero id, and returns the cost.
 */
namespace Thornvale.Core.Net.Routes;

public class GearTakeOffAllMessage : GamestateWithResponseMessage<GearTakeOffAllMessage.Request, GearTakeOffAllMessage.Response>
{
    public override string Name => "gear/TakeOffAll";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
    }

    public class Response
    {
        public int Cost { get; set; }
    }
}
