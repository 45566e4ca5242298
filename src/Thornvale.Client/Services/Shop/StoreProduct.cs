namespace Thornvale.Client.Services.Shop;

/// <summary>What the store asks for a package or a subscription.</summary>
/// <param name="Id">That of the package, or of the subscription or its trial.</param>
/// <param name="PriceLabel">As players read it.</param>
public sealed record StoreProduct(string Id, string PriceLabel, decimal Price, string CurrencyCode);
