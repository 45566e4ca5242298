/*
 * Removes one piece, named by hero, gear id and slot; destruction is off unless Destroy is set.
 */
namespace Thornvale.Core.Net.Routes;

public class GearRemoveMessage : GamestateOnlyMessage<GearRemoveMessage.Request>
{
    public override string Name => "gear/Remove";

    public class Request : BaseRequestMsg
    {
        public int HeroId { get; set; }
        public int GearId { get; set; }
        public GearSlotType GearSlotType { get; set; }
        public bool Destroy { get; set; }
    }
}
