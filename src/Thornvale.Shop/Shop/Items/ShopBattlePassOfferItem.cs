using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Shop.Items;

/// <summary>The premium side of a battle pass. A click opens its offer.</summary>
public sealed class ShopBattlePassOfferItem : ShopItemBase
{
    public BattlePassType BattlePassType { get; set; }
}
