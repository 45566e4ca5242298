using SkiaSharp;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Refresh;
using Thornvale.Client.Services.Shop;
using Thornvale.Shop.Offers.Redirects;

namespace Thornvale.Shop.Offers;

/// <summary>Every offer on its hook before the curtain: the art of its kind, two tags for its time and number, one button with its price.</summary>
public class OfferWindowPresenter : PanelCanvas<OfferWindow>, IWindowOptions
{
    const string DefaultLimit = "shop.offer.purchase_limit";

    [SceneField] SceneObject _art = null!, _sale = null!, _ends = null!, _limited = null!, _badge = null!;
    [SceneField] OfferPicture _badgePicture = null!;
    [SceneField] SignButton _close = null!, _help = null!;
    [SceneField] ActionButton _confirm = null!, _redirect = null!;
    [SceneField] Text _timer = null!, _value = null!;
    [SceneField] LocalizableText _purchaseLimit = null!;
    [Inject] Templates _templates = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    [Inject] SignalBus _signals = null!;
    [Inject] PurchaseService _store = null!;
    [SceneField] Image _ground = null!, _glow = null!;
    OfferArt? _shown;
    (SKColor Ground, SKColor Glow) _usual;

    protected override void Awake() => _usual = (_ground.Color, _glow.Color);

    protected override void BindModel()
    {
        var (model, offer) = (Model, Model.Offer);
        var art = _shown = _templates.Get(offer.Kind.Art).Instantiate<OfferArt>(_art);
        DisposeOnUnbind(_signals.Subscribe<OnGamestateChangedSignal>(model.Refresh));
        _store.Changed += model.Refresh; // an offer may open before its prices are there
        DisposeOnUnbind(new GenericDisposable(() => _store.Changed -= model.Refresh));
        Follow(model, () =>
        {
            art.Show(model);
            _ground.Color = model.Content.ColorOf("background_color" + model.State) ?? model.Content.ColorOf("background_color") ?? _usual.Ground;
            _glow.Color = model.Content.ColorOf("glow_color" + model.State) ?? model.Content.ColorOf("glow_color") ?? _usual.Glow;
            _ends.SetActive(model.HasEnd);
            _confirm.Off = !model.CanBuy;
            var (action, price) = (_texts.GetWords(model.Content.Texts, "buy_button_action"), model.ButtonIds.Length > 0 ? "" : offer.Package.PriceWithCurrency);
            (_confirm.Label, _confirm.Note, _confirm.LabelIds) = action.Length > 0 ? (action, price, "") : (price, "", model.ButtonIds);
        });
        art.Enter();
        model.Celebrate = art.Celebrate;
        _sale.SetActive(!art.SellsItself);

        var (package, words) = (offer.Package, offer.Content.Texts);
        _confirm.Interactable = !package.IsSoldOut;
        DisposeOnUnbind(_confirm.Subscribe(model.Buy));
        DisposeOnUnbind(_close.Subscribe(model.Close));
        _help.Object.SetActive(model.HasHelp);
        DisposeOnUnbind(_help.Subscribe(model.ShowHelp));
        var redirect = model as RedirectWindow;
        _redirect.Object.SetActive(redirect is { CanRedirect: true });
        (_redirect.Label, _redirect.LabelIds) = _texts.GetWords(words, "redirect_label") is { Length: > 0 } label ? (label, "") : ("", "global.buttons.go_to");
        if (redirect != null) DisposeOnUnbind(_redirect.Subscribe(redirect.Redirect));

        _value.Value = _texts.GetWords(words, "shop_offer_value", words.GetValueOrDefault("badge_label", "")).Replace("\\n", "\n", StringComparison.Ordinal);
        _badge.SetActive(_value.Value.Length > 0);
        _badgePicture.Show(offer.Content);
        if (_badge.ActiveSelf) _badge.Rect.ScaleTo(1, .15f).From(new(1.6f)).Ease(Eases.InQuad).Delay(.7f);
        _limited.SetActive(package.DayLimit > 0);
        _purchaseLimit.SetIdsWithParams(words.GetValueOrDefault("purchase_limit", DefaultLimit),
            [_texts.FormatAsRawNumber(package.AlreadyBought), _texts.FormatAsRawNumber(package.DayLimit)]);
        Swing(_ends, 3);
        Swing(_limited, -3);

        if (package.EndTimestamp > 0) DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "Offer",
            Condition = now => package.EndTimestamp < now,
            OnTick = now => _timer.Value = _texts.FormatAsTimer(package.EndTimestamp - now, 2),
        }, updateOnAdd: true));
    }

    protected override void UnbindModel()
    {
        _shown?.Object.Destroy();
        _shown = null;
    }

    static void Swing(SceneObject tag, float rest)
    {
        tag.Rect.KillTweens();
        tag.Rect.RotateTo(rest, 1.2f).From(rest + 8).Ease(Eases.OutElastic).Delay(.4f);
    }
}
