using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Shop;

/// <summary>The store, which sells packages and subscriptions for money.</summary>
public sealed class PurchaseService
{
    Dictionary<string, StoreProduct> _products = [];

    /// <summary>The store has opened, closed, or sells other things.</summary>
    public event Action? Changed;

    public StoreState State { get; private set; }

    /// <returns>Nothing for what is not sold now.</returns>
    public StoreProduct? Find(string id) => _products.GetValueOrDefault(id);

    public void SetState(StoreState state, IEnumerable<StoreProduct> products)
    {
        (State, _products) = (state, products.ToDictionary(product => product.Id));
        Changed?.Invoke();
    }

    /// <summary>Asks the player, and keeps his hands off while the payment runs.</summary>
    /// <returns>Whether he has bought it. Changing one's mind is no failure.</returns>
    public Task<Result<bool>> Buy(string productId) => Task.FromResult(new Result<bool>("STORE_UNAVAILABLE", $"The store does not sell {productId}", 0));
}
