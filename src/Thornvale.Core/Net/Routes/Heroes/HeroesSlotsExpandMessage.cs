/*
 * Describes the heroesSlots/Expand route, whose request picks a storage by index and whether soft
 * currency is used.
 */
namespace Thornvale.Core.Net.Routes;

public class HeroesSlotsExpandMessage : GamestateOnlyMessage<HeroesSlotsExpandMessage.Request>
{
    public override string Name => "heroesSlots/Expand";

    public class Request : BaseRequestMsg
    {
        public bool UseSoftCurrency { get; set; }
        public int StorageIndex { get; set; }
    }
}
