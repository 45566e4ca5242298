using Thornvale.Client.Services.Promotions;

namespace Thornvale.Shop.Offers.Banks;

/// <summary>The bank with what is in it, how full it is, and from where on it opens.</summary>
public sealed class OfferBank : OfferArt
{
    /// <summary>So much of the bar is always filled.</summary>
    const float Least = .02f;

    [SceneField] OfferFrame _frame = null!;
    [SceneField] ImageFromUrl _purse = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] Image _fill = null!;
    [SceneField] SceneObject _threshold = null!;
    [SceneField] Text _points = null!, _thresholdValue = null!, _limitValue = null!;
    [SceneField] ItemIcon _limitItem = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Show(OfferWindow offer)
    {
        var bank = (BankWindow)offer;
        _frame.Show(offer, "toybox_green");
        _purse.Show(offer.Content.Assets.GetValueOrDefault("shop_offer_item_icon" + bank.State, "bundle://offer_bank"));
        _items.Show(offer.Items.Skip(1), offer.Content, offer.ShowDetails);
        var limit = Math.Max(1, bank.Bank.Limit);
        _fill.FillAmount = Math.Max(Least, (float)bank.Points / limit);
        _fill.Color = offer.Content.ColorOf("progress_fill_color") ?? Palette.Positive;
        _points.Value = _texts.FormatAsNumber(bank.Points);
        _limitItem.Setup(new RewardItem { Name = bank.Bank.ItemType });
        _limitValue.Value = _texts.FormatAsNumber(bank.Bank.Limit);
        _thresholdValue.Value = _texts.FormatAsNumber(bank.Bank.BuyThreshold);
        _threshold.SetActive(bank.Bank.BuyThreshold < limit);
        _threshold.Rect.AnchorMin = _threshold.Rect.AnchorMax = new((float)bank.Bank.BuyThreshold / limit, .5f);
    }

    public override void Enter() => _items.PopIn(_frame.Enter());
}
