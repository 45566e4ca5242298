using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>What all offers show: their frame with price and time, their name and their picture.</summary>
public abstract class ShopItemBasePresenter<T> : PanelBase<T> where T : ShopItemBase
{
    [SceneField] CommonShopOfferComponent _offer = null!;
    [SceneField] LocalizableText _title = null!, _description = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Image _ground = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _grounds = [];
    [Inject] ItemLooks _looks = null!;
    [Inject] protected LocalizationManager Texts = null!;

    protected override void BindModel()
    {
        var item = Model;
        DisposeOnUnbind(_offer.Setup(item, () => item.OnBuy(item)));
        _title.IDS = LocalizationHelper.ShopOfferName(item.OfferId);
        _picture.Setup(item.OfferId);
        _picture.Image.Grey = item.IsSoldOut;
        var items = item.Package.Items;
        _ground.Sprite = _grounds.For(items.Count > 0 ? _looks.Of(items[0]).Rarity : default) ?? _grounds[0];
        _ground.Grey = item.IsSoldOut;
        _description.SetIdsWithParams(LocalizationHelper.ShopOfferDescription(item.OfferId),
            [Texts.FormatAsNumber(items.Count > 0 ? items[0].Amount : 0), Texts.FormatAsNumber(items.Sum(reward => reward.Amount))]);
    }
}
