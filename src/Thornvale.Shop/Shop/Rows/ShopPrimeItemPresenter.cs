using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>Sells some days of prime. Who would have too many is told so.</summary>
public sealed class ShopPrimeItemPresenter : PanelBase<ShopPrimeItem>
{
    [SceneField] LocalizableText _titleLabel = null!;
    [SceneField] Plaque _hotLabel = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] ActionButton _purchase = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ToastManager2 _toasts = null!;

    protected override void BindModel()
    {
        var item = Model;
        _titleLabel.SetIdsWithParams("shop.single_prime.days", [_texts.FormatAsRawNumber(item.Days)]);
        _hotLabel.LabelIds = item.Id == "boost_prime_1" ? "shop.subscription.prime_silver.hot" : "shop.subscription.prime_gold.hot";
        _picture.Setup(item.Id);
        _purchase.Label = item.PriceFormatted(_texts);
        _purchase.Off = !item.CanBuyItem;
        DisposeOnUnbind(_purchase.Subscribe(async () =>
        {
            if (item.CanBuyItem) return await item.OnBuy(item);
            _toasts.Show(new Toast { Description = "shop.single_prime.purchase.toast", DescriptionParameters = [_texts.FormatAsRawNumber(item.MaxDays)] });
            return Result.Ok;
        }));
    }
}
