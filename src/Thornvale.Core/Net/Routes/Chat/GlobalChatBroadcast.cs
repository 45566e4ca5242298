using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class GlobalChatBroadcast : ResponseOnlyBroadcast<ChatMessage>
{
    public override string Name => "chatChannel/BroadcastChatMessage";
}
