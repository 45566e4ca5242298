using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>One of a hero's statistics, and what has been added to it.</summary>
public sealed class HeroStatRow : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _value = null!, _added = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(Statistics stat, float value, float added)
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(stat));
        _name.IDS = HeroStats.NameOf(stat);
        bool percent = HeroStats.IsPercent(stat);
        _value.Value = percent ? _texts.FormatAsPercent(value) : _texts.FormatAsNumber(value);
        _added.Value = Math.Abs(added) < (percent ? .0005f : .5f) ? ""
            : percent ? _texts.FormatAsPercent(added, withSign: true) : _texts.FormatAsNumber(added, withSign: true);
        _added.Color = added < 0 ? Palette.Negative : Palette.Positive;
    }
}
