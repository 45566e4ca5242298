namespace Thornvale.Client.Services.Shop;

public enum StoreState
{
    /// <summary>Nothing is sold for money.</summary>
    UNAVAILABLE,
    CONNECTING,
    READY,
}
