using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class OneItemShopOfferPresenter : ShopItemBasePresenter<ShopItemBase>;
