namespace Thornvale.Core.Net.Routes;

/// <summary>Buys a package or a subscription in the store.</summary>
public class StoreBuyMessage : GamestateOnlyMessage<StoreBuyMessage.Request>
{
    public override string Name => "store/Buy";

    public class Request : BaseRequestMsg
    {
        public string ProductId { get; set; } = "";
    }
}
