using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Variants;

public sealed class OfferVariant : Component
{
    [SceneField] Text _title = null!, _hotLabel = null!, _badgeLabel = null!;
    [SceneField] SceneObject _badge = null!, _limited = null!;
    [SceneField] LocalizableText _limit = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] ActionButton _purchase = null!;
    /// <summary>From the smallest to the largest.</summary>
    [SceneField] SceneObject[] _loads = [];
    /// <summary>Takes them in place of the other.</summary>
    [SceneField(Optional = true)] OfferItems? _lines = null;
    [SceneField(Optional = true)] ImageFromUrl? _picture = null;
    [SceneField] CanvasGroup _group = null!;
    [Inject] LocalizationManager _texts = null!;
    OfferWindow? _offer;
    string _package = "";

    protected override void Awake() => _purchase.Subscribe(() => _offer!.Buy(_package));

    public void Setup(CrmContentSpecialOfferMessage content, PackageBaseData package, OfferWindow offer, int size)
    {
        foreach (var (i, load) in _loads.Index()) load.SetActive(_lines == null && i == Math.Min(size, _loads.Length - 1));
        (_offer, _package) = (offer, package.PackageId);
        _title.Value = _texts.GetWords(content.Texts, "shop_offer_variant_title");
        _hotLabel.Value = _texts.GetWords(content.Texts, "shop_offer_variant_hot");
        _badgeLabel.Value = _texts.GetWords(content.Texts, "shop_offer_variant_badge");
        _badge.SetActive(_badgeLabel.Value.Length > 0);
        _limited.SetActive(package.DayLimit > 0);
        _limit.SetIdsWithParams(content.Texts.GetValueOrDefault("purchase_limit", "shop.offer.purchase_limit"),
            [_texts.FormatAsRawNumber(package.AlreadyBought), _texts.FormatAsRawNumber(package.DayLimit)]);
        (_lines ?? _items).Show(package.Items, content, offer.ShowDetails);
        _picture?.Show(content.Assets.GetValueOrDefault("shop_offer_list_image", ""));
        _purchase.Label = package.PriceWithCurrency;
        _purchase.Interactable = !package.IsSoldOut;
    }

    public void Appear(float delay)
    {
        _group.FadeTo(1, .25f).From(0).Delay(delay);
        (_lines ?? _items).PopIn(delay + .15f);
    }
}
