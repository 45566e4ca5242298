using SkiaSharp;
using Thornvale.Client.Services.Promotions.Bonuses;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers.Bonuses;

public sealed class ShopFirstPurchasePresenter : PanelBase<ShopFirstPurchase>
{
    static readonly SKColor Brown = Palette.Hex(0x7e5629);

    [SceneField] Button _firstPurchaseOfferButton = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] ImageFromUrl _icon = null!;
    [SceneField] LocalizableText _title = null!;
    [SceneField] Image _titleBackground = null!;
    [SceneField] Text _timer = null!;
    [Inject] FirstPurchaseOfferHelper _helper = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void BindModel()
    {
        var (promotion, content) = (Model.Promotion, Model.Content);
        _title.IDS = content.Texts.GetValueOrDefault("icon-title", "first_purchase.icon.label");
        _titleBackground.Color = Palette.Find(content.Texts.GetValueOrDefault("title-background-color", "")) ?? Brown;
        DisposeOnUnbind(_icon.SetupOrDisable(content.Assets.GetValueOrDefault("icon", "bundle://offer_present")));
        _items.Show(content.Items, content);
        DisposeOnUnbind(_firstPurchaseOfferButton.Subscribe(() => _helper.Show(promotion, ShopBuySource.Main)));
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
    }

    protected override void UnbindModel() => _items.Clear();

    void ShowTime(long now)
    {
        var left = Model.Content.FinishTimestamp - now;
        _timer.Value = left > 0 ? _texts.FormatAsTimer(left, 3) : "";
    }
}
