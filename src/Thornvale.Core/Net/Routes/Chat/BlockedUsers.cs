/*
 * Blocks and unblocks a chat user by id. The two messages have the same shape and differ in their
 * route, yet each has a Request type of its own.
 */
namespace Thornvale.Core.Net.Routes;

public class BlockChatUserMessage : GamestateOnlyMessage<BlockChatUserMessage.Request>
{
    public override string Name => "chat/BlockUser";

    public class Request : BaseRequestMsg
    {
        public int UserId { get; set; }
    }
}

public class UnblockChatUserMessage : GamestateOnlyMessage<UnblockChatUserMessage.Request>
{
    public override string Name => "chat/UnblockUser";

    public class Request : BaseRequestMsg
    {
        public int UserId { get; set; }
    }
}
