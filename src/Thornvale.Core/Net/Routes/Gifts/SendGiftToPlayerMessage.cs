namespace Thornvale.Core.Net.Routes;

/// <summary>Another player has sent a gift.</summary>
public class SendGiftToPlayerMessage : GamestateOnlyBroadcast
{
    public override string Name => "send_gift/SendGiftToPlayer";
}
