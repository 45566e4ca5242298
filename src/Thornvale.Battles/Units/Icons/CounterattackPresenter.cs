using SkiaSharp;

namespace Thornvale.Battles.Units.Icons;

/// <summary>A ring that fills with each count, and glows when the ability is about to work.</summary>
public sealed class CounterattackPresenter : Component
{
    const float AnimatedTextScale = 1.4f, ResetTextScale = .6f, EffectScale = 1.6f, ScaleDuration = .25f, FillDuration = .3f, GlowDuration = .3f;
    [SceneField] Image _fillImage = null!, _glow = null!, _ring = null!;
    [SceneField] Text _text = null!;
    [SceneField] SKColor _normalColor = Palette.Text, _filledColor = Palette.TextGold;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    int _displayedNumber;

    /// <returns>How far the counter is, and the number to show for it.</returns>
    public static (int Progress, int Shown) GetCounter(DisplayMethodType method, int counter, int max)
    {
        if (method == DisplayMethodType.RAW) return (counter, counter);
        var progress = Math.Min(counter, max);
        return (progress, Math.Clamp(max - progress, 0, max) + 1);
    }

    public void Setup(ICounterPassiveEffectView view)
    {
        (_displayedNumber, var shown) = GetCounter(view.DisplayMethod, view.Counter, view.Threshold);
        var full = _displayedNumber >= view.Threshold;
        _text.Value = _localizationManager.FormatAsRawNumber(shown);
        _text.Color = full ? _filledColor : _normalColor;
        _fillImage.FillAmount = Part(_displayedNumber, view.Threshold);
        _fillImage.Object.SetActive(!full);
        _glow.Sprite = GlowOf(view.InvokerColor);
        _glow.Alpha = _ring.Alpha = full ? 1 : 0;
    }

    public void Refresh(ICounterPassiveEffectView view)
    {
        var (progress, shown) = GetCounter(view.DisplayMethod, view.Counter, view.Threshold);
        if (progress == _displayedNumber) return;
        var grown = progress > _displayedNumber;
        _displayedNumber = progress;
        _text.Value = _localizationManager.FormatAsRawNumber(shown);
        _text.Rect.Scale = new(grown ? AnimatedTextScale : ResetTextScale);
        _text.Rect.ScaleTo(1, ScaleDuration);
        if (!grown) _fillImage.FillAmount = 0;
        _fillImage.Object.SetActive(true);
        var sequence = new Sequence().Id("counterattack-fill").Append(_fillImage.FillTo(Part(progress, view.Threshold), FillDuration));
        if (grown && progress >= view.Threshold)
        {
            sequence
                .Append(() =>
                {
                    _fillImage.Object.SetActive(false);
                    (_glow.Sprite, _glow.Rect.Scale) = (GlowOf(view.InvokerColor), new(EffectScale));
                })
                .Append(_text.ColorTo(_filledColor, GlowDuration))
                .Join(_glow.Rect.ScaleTo(1, GlowDuration)).Join(_glow.FadeTo(1, GlowDuration)).Join(_ring.FadeTo(1, GlowDuration));
        }
        else if (!grown && _glow.Alpha > 0)
        {
            sequence.Insert(0, _text.ColorTo(_normalColor, GlowDuration)).Insert(0, _glow.FadeTo(0, GlowDuration)).Insert(0, _ring.FadeTo(0, GlowDuration));
        }
    }

    static float Part(int progress, int threshold) => threshold < 1 ? 1 : Math.Clamp((float)progress / threshold, 0, 1);

    Sprite GlowOf(TileColor color) => _assets.Get<Sprite>(AssetPaths.Glow(color));
}
