namespace Thornvale.Client.Contracts.Shop;

/// <summary>Whether the shop has its prices.</summary>
public interface IShopStateIndicator
{
    bool IsShopReady { get; }

    /// <summary>Tells the player why the shop stays closed.</summary>
    void ShowNonReadyState();
}
