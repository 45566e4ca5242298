using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Variants;

/// <summary>Several packages below each other, each with its own price.</summary>
public sealed class OfferVariants : OfferArt
{
    const string ListTag = "items_view_type_list", LeftHeader = "left_aligned";

    [SceneField] Text _title = null!, _description = null!, _timer = null!;
    /// <summary>Behind everything, and behind its title.</summary>
    [SceneField] OfferPicture _background = null!, _banner = null!;
    [SceneField] SceneObject _variants = null!;
    /// <summary>How its items stand: beside each other, or below each other with their names.</summary>
    [SceneField] Template _grid = null!, _list = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<OfferVariant> _shown = [];
    IDisposable? _ticks;

    public override bool SellsItself => true;

    public override void Show(OfferWindow offer)
    {
        _background.Show(offer.Content);
        _banner.Show(offer.Content);
        _title.Value = _texts.GetWords(offer.Content.Texts, "shop_offer_title");
        _description.Value = _texts.GetWords(offer.Content.Texts, "shop_offer_description");
        _title.Align = _description.Align = _timer.Align = ((CrmContentSpecialMultiOfferMessage)offer.Content).HeaderType == LeftHeader ? Align.Left : Align.Center;
        foreach (var (index, variant) in ((VariantsWindow)offer).Variants.Index())
        {
            if (index == _shown.Count) _shown.Add((variant.Content.Package.Tags.Contains(ListTag) ? _list : _grid).Instantiate<OfferVariant>(_variants));
            _shown[index].Setup(variant.Content, variant.Package, offer, index);
        }
        var end = offer.Offer.Package.EndTimestamp;
        void Tick(long now) => _timer.Value = end <= 0 ? "" : _texts.GetText("shop.offer.timer.ends_in", _texts.FormatAsTimer(Math.Max(0, end - now), 2));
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
