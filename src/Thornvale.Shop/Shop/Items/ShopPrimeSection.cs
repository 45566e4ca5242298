namespace Thornvale.Shop.Shop.Items;

/// <summary>Tells what prime is.</summary>
/// <param name="GreetingIds">For those who never had it, and those who may come back; empty for whoever has it.</param>
/// <param name="BoostEnd">Where prime is sold by days: until when he has it, in server seconds; 0 for not at all.</param>
/// <param name="MaxDays">Where prime is sold by days: how many he may have; 0 where it is not.</param>
public sealed record ShopPrimeSection(string GreetingIds, long BoostEnd = 0, int MaxDays = 0) : IShopListed
{
    public string Key => "PrimeDescription";
    public ShopSectionLayout Layout => ShopSectionLayout.SINGLE_COLUMN_PRIME;
}
