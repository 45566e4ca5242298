/*
 * Takes off a hero's relic, naming only the hero.
 */
namespace Thornvale.Core.Net.Routes;

public class TakeOffRelicMessage : GamestateOnlyMessage<TakeOffRelicMessage.Request>
{
    public override string Name => "relics/takeOff";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
    }
}
