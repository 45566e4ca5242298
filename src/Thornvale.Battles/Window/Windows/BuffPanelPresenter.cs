using SkiaSharp;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window.Windows;

/// <summary>A row that explains a buff or debuff and tells how long it lasts, in a list about a creature.</summary>
public sealed class BuffPanelPresenter : Component
{
    [SceneField] Image _icon = null!, _iconBackground = null!;
    [SceneField] Text _counter = null!;
    [SceneField] LocalizableText _name = null!, _description = null!;
    [SceneField] SKColor _buffColor = Palette.Positive, _debuffColor = Palette.Negative;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(TimedEffect effect)
    {
        _iconBackground.Color = _counter.Color = effect.Beneficial ? _buffColor : _debuffColor;
        _counter.Value = _localizationManager.FormatAsRawNumber(effect.TurnsLeft);
        _icon.Sprite = _assets.Get<Sprite>(effect.Icon);
        _name.IDS = LocalizationHelper.TimedEffectNameKey(effect.Config.TimedEffectId);
        _description.IDS = LocalizationHelper.TimedEffectDescriptionKey(effect.Config.TimedEffectId);
    }
}
