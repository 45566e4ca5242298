namespace Thornvale.Shop.Shop.Items;

/// <summary>Tells what prime is.</summary>
/// <param name="FirstTimePrime">The player has never had it.</param>
/// <param name="BoostEnd">Where prime is sold by days: until when he has it, in server seconds; 0 for not at all.</param>
/// <param name="MaxDays">Where prime is sold by days: how many he may have; 0 where it is not.</param>
public sealed record ShopPrimeSection(bool FirstTimePrime, long BoostEnd = 0, int MaxDays = 0) : IShopListed
{
    public string Key => "PrimeDescription";
    public ShopSectionLayout Layout => ShopSectionLayout.SINGLE_COLUMN_PRIME;
}
