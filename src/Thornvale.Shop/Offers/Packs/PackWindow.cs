using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Offers.Packs;

/// <summary>Shows scrolls first, then all that teaches heroes as one.</summary>
public sealed class PackWindow(Offer offer, OfferSale sale, GameConfig config) : OfferWindow(offer, sale)
{
    const string AllExperience = "exp_universal";

    public override IReadOnlyList<RewardItem> Items
    {
        get
        {
            var items = base.Items.ToLookup(item => config.GameItemsConfig.GetCategory(item.Name));
            var experience = items[GameItemCategory.EXPERIENCE].Sum(item => item.Amount);
            return
            [
                .. items[GameItemCategory.SCROLL], .. experience > 0 ? [new() { Name = AllExperience, Amount = experience }] : (RewardItem[])[],
                .. items.Where(group => group.Key is not (GameItemCategory.SCROLL or GameItemCategory.EXPERIENCE)).SelectMany(group => group),
            ];
        }
    }
}
