using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A statistic with its value, and what effects do to it now.</summary>
public sealed class CreatureStatRow : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _value = null!, _change = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(CreatureStat stat)
    {
        bool percent = stat.Kind is Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE or Statistics.RESISTANCE or Statistics.ACCURACY;
        _icon.Sprite = _assets.Get<Sprite>(IconOf(stat.Kind));
        _name.IDS = HeroStats.NameOf(stat.Kind);
        _value.Value = percent ? _localizationManager.FormatAsPercent(stat.Value)
            : stat.Kind == Statistics.MANA ? _localizationManager.FormatAsRawNumber(stat.Value) : _localizationManager.FormatAsNumber(stat.Value);
        _change.Object.SetActive(stat.Change != 0);
        _change.Value = stat.Kind == Statistics.MANA ? _localizationManager.FormatAsRawNumber((int)stat.Change, withSign: true)
            : _localizationManager.FormatAsPercent(stat.Change, withSign: true);
        _change.Color = stat.Change > 0 ? Palette.Positive : Palette.Negative;
    }

    public static string IconOf(Statistics stat) => stat switch
    {
        Statistics.CRI_CHANCE => "stat_critical",
        Statistics.CRI_DAMAGE => "stat_critical_damage",
        _ => "stat_" + stat.ToString().ToLowerInvariant(),
    };
}
