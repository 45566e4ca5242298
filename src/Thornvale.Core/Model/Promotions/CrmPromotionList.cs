/*
 * Finds promotions by content class, promotion id or package id, and flattens the packages and
 * special offers nested inside them. Contents are told apart by their runtime class, which
 * CrmPromotionConverter chose on reading. Each query scans the list anew and keeps no index, so it
 * sees later additions and removals at once.
 */
namespace Thornvale.Core.Model.Promotions;

/// <summary>The promotions that are active for the player, in the server's order.</summary>
public class CrmPromotionList : List<CrmPromotion>
{
    /// <summary>
    /// Without a condition each content of the class passes: the call gives null, and null != false
    /// is true.
    /// </summary>
    public List<CrmPromotion> GetByContentType<T>(Predicate<T>? condition = null) where T : CrmContent =>
        FindAll(promotion => promotion.Content is T content && condition?.Invoke(content) != false);

    /// <summary>
    /// Null when no promotion has the id; among duplicates the first wins.
    /// </summary>
    public CrmPromotion? GetCrmPromotionById(int promotionId) => Find(promotion => promotion.PromotionId == promotionId);

    /// <summary>The first promotion that offers the package.</summary>
    public CrmPromotion? GetCrmPromotion(string packageId) => Find(promotion => promotion.Content switch
    {
        CrmContentSpecialOfferMessage offer => offer.PackageId == packageId,
        CrmContentSpecialMultiOfferMessage offer => offer.Variants.Exists(variant => variant.PackageId == packageId),
        PathOfferContent offer => offer.FakePackage?.Id == packageId || offer.Path.Exists(element => element.PaidPackage?.Id == packageId),
        CrmContentSpecialFreeOfferMessage offer => offer.PackageId == packageId,
        _ => false,
    });

    /// <summary>What the inbox shows, grouped by the kind of content.</summary>
    public List<CrmPromotion> GetInboxPromotions() =>
    [
        .. GetByContentType<CrmContentInboxMessageWithRewards>(),
        .. GetByContentType<HeroesSpotlightMessage>(),
        .. GetByContentType<NewHeroMessage>(),
        .. GetByContentType<SimpleNotificationMessage>(),
        .. GetByContentType<CrmContentMailingListMessage>(),
    ];

    /// <summary>Every package that is offered: those of special offers first.</summary>
    public List<ShopPackageBase> GetPackages() =>
    [
        .. ContentsOf<CrmContentSpecialOfferMessage>().Select(offer => offer.Package),
        .. ContentsOf<CrmContent>().SelectMany(PackagesInside),
    ];

    /// <summary>Every special offer, those inside other offers included.</summary>
    public List<CrmContentSpecialOfferMessage> GetSpecialOfferMessages() =>
    [
        .. ContentsOf<CrmContentSpecialOfferMessage>(),
        .. ContentsOf<CrmContent>().SelectMany(SpecialOffersInside),
    ];

    /// <summary>
    /// OfType takes subclasses too, so asking for special offers also yields guild, gift and
    /// calendar offers, for example.
    /// </summary>
    IEnumerable<T> ContentsOf<T>() where T : CrmContent => this.Select(promotion => promotion.Content).OfType<T>();

    /// <summary>
    /// Special offers themselves fall to the empty branch, because GetPackages has already listed
    /// them and a case here would list them twice. For a path with a free step, a paid step and a
    /// FakePackage, the free step's PaidPackage is null and OfType drops it, which leaves the paid
    /// package and then the fake one.
    /// </summary>
    static IEnumerable<ShopPackageBase> PackagesInside(CrmContent content) => content switch
    {
        CrmContentSpecialMultiOfferMessage offer => offer.Variants.Select(variant => variant.Package),
        PathOfferContent offer => offer.Path.Select(element => element.PaidPackage).Append<ShopPackageBase?>(offer.FakePackage).OfType<ShopPackageBase>(),
        CrmContentSpecialFreeOfferMessage offer => [offer.Package],
        _ => [],
    };

    /// <summary>
    /// Variants are the stored objects, but a paid path step gets a new wrapper on each call, with
    /// just the package and its id; a change to the wrapper's Purchased does not reach the
    /// promotion.
    /// </summary>
    static IEnumerable<CrmContentSpecialOfferMessage> SpecialOffersInside(CrmContent content) => content switch
    {
        CrmContentSpecialMultiOfferMessage offer => offer.Variants,
        PathOfferContent offer => offer.Path.Select(element => element.PaidPackage).OfType<InAppPurchasePackage>()
            .Select(package => new CrmContentSpecialOfferMessage { PackageId = package.Id, Package = package }),
        _ => [],
    };
}
