using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions;

/// <summary>What a player looks at.</summary>
/// <param name="Package">How the shop sells the package that stands for it.</param>
/// <param name="Source">Where he has opened it.</param>
public sealed record Offer(CrmPromotion Promotion, OfferKind Kind, PackageBaseData Package, ShopBuySource Source)
{
    /// <summary>The screen over which it has opened by itself; nothing when he has opened it.</summary>
    public string? PoppedUpOver { get; init; }

    /// <summary>Where he has seen it and where he buys it, as the statistics call it.</summary>
    public string ViewSource => PoppedUpOver == null ? $"{Source}" : $"{PoppedUpOver}-auto";
    public string BuySource => PoppedUpOver == null ? $"{Source}" : $"{Source}-auto";

    public CrmWindowContent Content => (CrmWindowContent)Promotion.Content;
}
