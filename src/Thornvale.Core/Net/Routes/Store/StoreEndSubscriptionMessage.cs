namespace Thornvale.Core.Net.Routes;

/// <summary>The player does not want to go on with a subscription. It lasts until its days are over.</summary>
public class StoreEndSubscriptionMessage : GamestateOnlyMessage<StoreEndSubscriptionMessage.Request>
{
    public override string Name => "store/EndSubscription";

    public class Request : BaseRequestMsg
    {
        public string ProductId { get; set; } = "";
    }
}
