using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Shared;

namespace Thornvale.Shop.Offers.Variants;

/// <summary>Several packages below each other, each with its own price.</summary>
public sealed class OfferVariants : OfferArt
{
    [SceneField] Text _title = null!, _description = null!, _timer = null!;
    [SceneField] SceneObject _variants = null!, _time = null!;
    [SceneField] Template _variant = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<OfferVariant> _shown = [];
    IDisposable? _ticks;

    public override bool SellsItself => true;

    public override void Show(OfferWindow offer)
    {
        _title.Value = offer.Content.Texts.GetValueOrDefault("shop_offer_title", "");
        _description.Value = offer.Content.Texts.GetValueOrDefault("shop_offer_description", "");
        foreach (var (index, variant) in ((VariantsWindow)offer).Variants.Index())
        {
            if (index == _shown.Count) _shown.Add(_variant.Instantiate<OfferVariant>(_variants));
            _shown[index].Setup(variant.Content, variant.Package, offer);
        }
        var end = offer.Offer.Package.EndTimestamp;
        _time.SetActive(end > 0);
        void Tick(long now) => _timer.Value = _texts.GetText("shop.offer.timer.ends_in", _texts.FormatAsTimer(Math.Max(0, end - now), 2));
        _ticks?.Dispose();
        _ticks = _clock.Subscribe(Tick);
        Tick(_clock.CurrentServerTime);
    }

    public override void Enter()
    {
        foreach (var (index, variant) in _shown.Index()) variant.Appear(.1f + index * .12f);
    }

    protected override void OnDestroy() => _ticks?.Dispose();
}
