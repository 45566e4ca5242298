using SkiaSharp;
using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>A number, with a word above it when there is something to say.</summary>
public sealed class SmallFloatingText : BaseFloatingText
{
    public readonly record struct Data(int Number, bool IsCritical, FloatingTextType Type);

    [SceneField] Text _text = null!, _description = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] FloatingTextColorSet _colors = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(Data data)
    {
        _description.Value = data switch
        {
            { IsCritical: true } => _localizationManager.GetText("battlefield.text_overlay.critical"),
            { Type: FloatingTextType.NORMAL } => "",
            _ => _localizationManager.GetText(LocalizationHelper.GetFloatingTextDescription(data.Type)),
        };
        _text.Value = _localizationManager.FormatAsShortNumber(data.Number);
        _text.Color = _description.Color = _colors.GetColor(data.Type);
        (_description.FontSize, _text.FontSize) = data.IsCritical ? (32, 72) : (28, 60);
        Rect.SizeDelta = Rect.SizeDelta with { Y = data.IsCritical ? 102 : _description.Value.Length == 0 ? 60 : 90 };
        _group.Alpha = 1;
        Rect.Scale = default;
    }

    protected override Sequence AnimateShow() => FadeAtEnd(RiseAndPop(1.1f, 1), _group);
}

/// <summary>One colour for each kind of text.</summary>
public sealed class FloatingTextColorSet
{
    [SceneField] SKColor _undefined = Palette.Text;
    [SceneField] SKColor _powerless = Palette.Text, _weak = Palette.Text, _normal = Palette.Text, _strong = Palette.Text, _powerful = Palette.Text;
    [SceneField] SKColor _health = Palette.Text, _mana = Palette.Text, _resisted = Palette.Text, _skipped = Palette.Text, _failed = Palette.Text;

    public SKColor GetColor(FloatingTextType type) => type switch
    {
        FloatingTextType.STRONG => _strong,
        FloatingTextType.POWERFUL => _powerful,
        FloatingTextType.POWERLESS => _powerless,
        FloatingTextType.NORMAL => _normal,
        FloatingTextType.WEAK => _weak,
        FloatingTextType.HEALTH => _health,
        FloatingTextType.MANA => _mana,
        FloatingTextType.RESISTED => _resisted,
        FloatingTextType.SKIPPED => _skipped,
        FloatingTextType.FAILED => _failed,
        _ => _undefined,
    };
}
