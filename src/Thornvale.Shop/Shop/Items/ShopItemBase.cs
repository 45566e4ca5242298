using Thornvale.Client.Services.Shop;

namespace Thornvale.Shop.Shop.Items;

/// <summary>An offer of the shop: a package, or several of which the player takes one. Two that offer the same are equal, so that lists leave them alone.</summary>
public class ShopItemBase : IShopListed
{
    public string Id { get; init; } = "";
    /// <summary>The name of all its packages together; empty for a single one.</summary>
    public string GroupId { get; init; } = "";
    public List<ShopPackageBase> Packages { get; init; } = [];
    public int SelectedPackageIndex { get; set; }
    /// <summary>What the store asks for it; nothing for what is paid in the game.</summary>
    public StoreProduct? Product { get; init; }
    public Func<ShopItemBase, Task<Result>> OnBuy { get; init; } = _ => Task.FromResult(Result.Ok);
    public ShopSectionLayout Layout { get; set; }
    public int Order { get; init; }
    /// <summary>When it can be bought again, and until when it is sold, in server seconds; 0 for never and for always.</summary>
    public long ResetTimestamp { get; init; }
    public long EndTimestamp { get; set; }
    /// <summary>How often it may be bought in its days; -1 for no limit.</summary>
    public int DayLimit { get; init; } = -1;
    public int AlreadyBought { get; init; }

    public ShopPackageBase Package => Packages[SelectedPackageIndex];
    /// <summary>What its words and its picture go by.</summary>
    public string OfferId => GroupId.Length > 0 ? GroupId : Package.Id;
    public bool IsBestValue => Package.Tags.Contains(ShopItemTags.BEST_VALUE);
    public bool HideNotAvailable => Package.Tags.Contains(ShopItemTags.HIDE_NOT_AVAILABLE_ITEMS);
    public bool IsFree => Package is MarketPackage { Cost: <= 0 };
    public bool IsSoldOut => DayLimit >= 0 && AlreadyBought >= DayLimit;

    public string PriceFormatted(LocalizationManager texts) => Package is MarketPackage package ? texts.FormatAsNumber(package.Cost) : Product?.PriceLabel ?? "";

    string IShopListed.Key => Id;

    public override bool Equals(object? other) => other is ShopItemBase item && GetType() == item.GetType()
        && (Id, GroupId, SelectedPackageIndex, Product, Layout, ResetTimestamp, EndTimestamp, DayLimit, AlreadyBought)
        == (item.Id, item.GroupId, item.SelectedPackageIndex, item.Product, item.Layout, item.ResetTimestamp, item.EndTimestamp, item.DayLimit, item.AlreadyBought)
        && Packages.SequenceEqual(item.Packages);

    public override int GetHashCode() => Id.GetHashCode(StringComparison.Ordinal);
}
