using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions;

/// <summary>
/// A kind of offer: which promotions belong to it, which row the shop has for it, and which window sells it. Modules register them; the first one that fits a
/// promotion counts.
/// </summary>
/// <param name="content">The class of the promotion's content.</param>
/// <param name="tag">What the offered package is tagged with; empty for any.</param>
public class OfferKind(Type content, string tag = "")
{
    /// <summary>The layout file of its row in the shop; empty for none.</summary>
    public string Row { get; init; } = "";

    /// <summary>The layout file of what its window shows between the ground and the price.</summary>
    public string Art { get; init; } = "";

    public bool Covers(CrmContent other) => content.IsInstanceOfType(other) && (tag.Length == 0 || PackageOf(other)?.Tags.Contains(tag) == true);

    /// <summary>What the player gets, in the order in which he sees it.</summary>
    /// <param name="items">Those of its package.</param>
    public virtual IReadOnlyList<RewardItem> Arrange(CrmPromotion promotion, IReadOnlyList<RewardItem> items) => items;

    /// <summary>Whether its row tells what the package is worth, where the offer says so.</summary>
    public virtual bool HasBadge(ShopPackageBase package) => true;

    /// <summary>Kinds with rules of their own have a window of their own.</summary>
    public virtual OfferWindow CreateWindow(Offer offer, OfferSale sale) => new(offer, sale);

    /// <summary>What the statistics learn of who looks at it.</summary>
    public virtual PackageBaseData GetReported(Offer offer, OfferSale sale) => offer.Package;

    /// <summary>The package that stands for the whole offer.</summary>
    public static ShopPackageBase? PackageOf(CrmContent content) => content switch
    {
        CrmContentSpecialOfferMessage offer => offer.Package,
        CrmContentSpecialMultiOfferMessage { Variants: [var first, ..] } => first.Package,
        CrmContentSpecialFreeOfferMessage offer => offer.Package,
        PathOfferContent offer => offer.FakePackage,
        _ => null,
    };
}
