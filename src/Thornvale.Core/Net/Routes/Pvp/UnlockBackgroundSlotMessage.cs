/*
 * Declares the pvp/UnlockBackgroundSlot message, which names the background as a string and no
 * response type.
 */
namespace Thornvale.Core.Net.Routes;

public class UnlockBackgroundSlotMessage : GamestateOnlyMessage<UnlockBackgroundSlotMessage.Request>
{
    public override string Name => "pvp/UnlockBackgroundSlot";

    public class Request : BaseRequestMsg
    {
        public string Background { get; set; } = "";
    }
}
