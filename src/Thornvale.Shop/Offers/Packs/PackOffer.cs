using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Packs;

/// <summary>A pack for newcomers or for founders.</summary>
public sealed class PackOffer : OfferKind
{
    const string AllExperience = "exp_universal";

    readonly GameConfig _config;

    public PackOffer(string tag, GameConfig config) : base(typeof(CrmContentSpecialOfferMessage), tag) => (_config, Row, Art) = (config, "OfferRow", "OfferBox");

    /// <summary>Packs have a tag for it.</summary>
    public override bool HasBadge(ShopPackageBase package) => package.Tags.Contains(ShopItemTags.VALUE_BADGE);

    /// <summary>Scrolls first, then all that teaches heroes as one.</summary>
    public override IReadOnlyList<RewardItem> Arrange(CrmPromotion promotion, IReadOnlyList<RewardItem> items)
    {
        var kinds = items.ToLookup(item => _config.GameItemsConfig.GetCategory(item.Name));
        var experience = kinds[GameItemCategory.EXPERIENCE].Sum(item => item.Amount);
        return
        [
            .. kinds[GameItemCategory.SCROLL], .. experience > 0 ? [new() { Name = AllExperience, Amount = experience }] : (RewardItem[])[],
            .. kinds.Where(kind => kind.Key is not (GameItemCategory.SCROLL or GameItemCategory.EXPERIENCE)).SelectMany(kind => kind),
        ];
    }
}
