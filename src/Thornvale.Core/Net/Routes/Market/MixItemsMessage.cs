/*
 * Sends a mix id and the number of batches, which is 0 unless set.
 */
namespace Thornvale.Core.Net.Routes;

public class MixItemsMessage : GamestateOnlyMessage<MixItemsMessage.Request>
{
    public override string Name => "mixers/mix";

    public class Request : BaseRequestMsg
    {
        public string MixId { get; set; } = "";
        public int SelectedBatches { get; set; }
    }
}
