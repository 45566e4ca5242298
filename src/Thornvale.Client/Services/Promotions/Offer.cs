using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions;

/// <summary>What a player looks at.</summary>
/// <param name="Package">How the shop sells the package that stands for it.</param>
/// <param name="Source">Where he has opened it.</param>
public sealed record Offer(CrmPromotion Promotion, OfferKind Kind, PackageBaseData Package, ShopBuySource Source)
{
    public CrmWindowContent Content => (CrmWindowContent)Promotion.Content;
}
