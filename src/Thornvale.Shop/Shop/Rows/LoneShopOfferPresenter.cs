using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>An offer without a neighbour: its price stands beside it.</summary>
public sealed class LoneShopOfferPresenter : ShopItemBasePresenter<ShopItemBase>;
