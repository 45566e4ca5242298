using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>One of a hero's statistics before and after something that makes him stronger.</summary>
public sealed class SummaryStatIncreasePresenter : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _baseValue = null!, _increasedValue = null!;
    [SceneField] CanvasGroup _change = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(Statistics stat, int value) => Setup(stat, value, value);

    /// <param name="now">Shown when it differs.</param>
    public void Setup(Statistics stat, int before, int now)
    {
        Setup(stat, _texts.FormatAsNumber(before), _texts.FormatAsNumber(now));
        if (now < before) _increasedValue.Color = Palette.Negative;
    }

    /// <summary>Values that are written in another way.</summary>
    public void Setup(Statistics stat, string before, string now)
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(stat));
        _name.IDS = LocalizationHelper.GearMainStat(stat);
        (_baseValue.Value, _increasedValue.Value) = (before, now);
        _increasedValue.Color = Palette.Positive;
        _change.Alpha = now == before ? 0 : 1;
    }

    /// <summary>The new value appears, and is hidden until then.</summary>
    public Sequence Reveal() => new Sequence().Append(_change.FadeTo(_change.Alpha, .2f).From(0)).Join(_increasedValue.Rect.PunchScale(.4f, .35f));
}
