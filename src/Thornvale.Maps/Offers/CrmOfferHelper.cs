using Thornvale.Core.Model.Promotions;

namespace Thornvale.Maps.Offers;

/// <summary>Which of the active promotions have an icon of their own, and until when.</summary>
public sealed class CrmOfferHelper(Gamestate gamestate)
{
    public const string StarterPack = "starter_pack_promo_offer", FounderPack = "founder_pack_promo_offer";

    /// <param name="FinishTimestamp">In server seconds; 0 for no end.</param>
    /// <param name="HasNews">A dot tells when it is new. The usual offers have none.</param>
    /// <param name="Variant">Which of the promotion's, if it has several.</param>
    public sealed record Offer(CrmPromotion Promotion, CrmSpecialOfferIcon Icon, long FinishTimestamp, bool HasNews, int Variant = 0);

    /// <summary>One promotion of each of these kinds, which also has an icon if it brings none: the first, or the bonus that the shop shows, too.</summary>
    static readonly (Predicate<CrmContent> Is, CrmSpecialOfferIcon Icon)[] Kinds =
    [
        (content => HasTag(content, StarterPack), new() { Slot = 1, AssetUri = "bundle://offer_knapsack", Label = "shop.starter_pack.label" }),
        (content => HasTag(content, FounderPack), new() { Slot = 1, AssetUri = "bundle://feature_prestige", Label = "shop.founder_pack.label" }),
        (content => content is FirstPurchaseOfferContent { IsClaimed: false }, new() { Slot = 2, AssetUri = "bundle://offer_present", Label = "first_purchase.icon.label" }),
        (content => content is CrmContentGuildOfferMessage, new() { Slot = 3, AssetUri = "bundle://feature_guild", Label = "guild_offer.icon.label" }),
    ];

    static bool HasTag(CrmContent content, string tag) => content is CrmContentSpecialOfferMessage offer && offer.Package.Tags.Contains(tag);

    /// <summary>Of several in one place the first is shown first.</summary>
    public IEnumerable<Offer> GetOffers()
    {
        foreach (var (isOfKind, icon) in Kinds)
            if (gamestate.ActiveCrmPromotions.Where(promotion => isOfKind(promotion.Content))
                .MaxBy(promotion => promotion.Content is FirstPurchaseOfferContent { IsTopUpOffer: true }) is { } promotion)
                yield return new(promotion, OwnIcon(promotion.Content) ?? icon, EndOf(promotion.Content), HasNews: false);
        foreach (var promotion in gamestate.ActiveCrmPromotions.Where(promotion => !Kinds.Any(kind => kind.Is(promotion.Content))))
        {
            IEnumerable<CrmContent> contents = promotion.Content is CrmContentSpecialMultiOfferMessage several ? several.Variants : [promotion.Content];
            foreach (var (variant, content) in contents.Index())
                if (OwnIcon(content) is { } icon) yield return new(promotion, icon, EndOf(content), HasNews: true, variant);
        }
    }

    public bool HasAnySpecialOffer() => gamestate.ActiveCrmPromotions.Exists(promotion => promotion.Content
        is CrmContentSpecialOfferMessage and not SendGiftOfferContent or CrmContentSpecialMultiOfferMessage
        or BattlePassOfferContent or PathOfferContent or CrmContentSpecialFreeOfferMessage);

    static CrmSpecialOfferIcon? OwnIcon(CrmContent content) => content switch
    {
        CrmContentSpecialOfferMessage offer => offer.OfferIcon,
        FirstPurchaseOfferContent offer => offer.OfferIcon,
        PathOfferContent offer => offer.OfferIcon,
        _ => null,
    };

    static long EndOf(CrmContent content) => content switch
    {
        CrmContentGuildOfferMessage => 0,
        CrmContentSpecialOfferMessage offer => offer.Package.Limits?.EndTimestamp ?? 0,
        FirstPurchaseOfferContent offer => offer.FinishTimestamp,
        PathOfferContent offer => offer.FinishTimestamp,
        _ => 0,
    };
}
