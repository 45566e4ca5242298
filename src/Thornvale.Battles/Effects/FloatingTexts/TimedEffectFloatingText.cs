using SkiaSharp;

namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>What a buff or debuff did, with its sign.</summary>
public sealed class TimedEffectFloatingText : BaseFloatingText
{
    public readonly record struct Data(bool Beneficial, string TimedEffectId, string IconId, int Number);

    [SceneField] Text _text = null!;
    [SceneField] Image _icon = null!, _glow = null!;
    [SceneField] SKColor _buffColor = Palette.Positive, _debuffColor = Palette.Negative;
    [SceneField] CanvasGroup _canvasGroup = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(Data data)
    {
        _text.Value = _localizationManager.FormatAsRawNumber(data.Number);
        _text.Color = _glow.Color = data.Beneficial ? _buffColor : _debuffColor;
        _icon.Sprite = data.IconId.Length == 0 ? null : _assets.Get<Sprite>(data.IconId);
        _canvasGroup.Alpha = 1;
        Rect.Scale = default;
    }

    protected override Sequence AnimateShow() => FadeAtEnd(RiseAndPop(.95f, .85f), _canvasGroup);
}
