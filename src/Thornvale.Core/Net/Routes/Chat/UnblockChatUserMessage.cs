/*
 * Unblocks a chat user by integer id, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class UnblockChatUserMessage : GamestateOnlyMessage<UnblockChatUserMessage.Request>
{
    public override string Name => "chat/UnblockUser";

    public class Request : BaseRequestMsg
    {
        public int UserId { get; set; }
    }
}
