namespace Thornvale.Heroes;

/// <summary>A hero's nine statistics: his own, what gear adds, and what another piece would change.</summary>
public sealed class TotalStatsPresenter : Component
{
    static readonly (Statistics Stat, string Name)[] Bars =
    [
        (Statistics.HEALTH, "hp"), (Statistics.ATTACK, "atk"), (Statistics.DEFENSE, "def"), (Statistics.CRI_CHANCE, "c_rate"), (Statistics.CRI_DAMAGE, "c_dmg"),
        (Statistics.SPEED, "spd"), (Statistics.MANA, "mana"), (Statistics.RESISTANCE, "res"), (Statistics.ACCURACY, "acc"),
    ];

    [SceneField] Template _bar = null!;
    readonly List<StatBarPresenter> _bars = [];

    /// <summary>The key of the short name that a statistic has on this page.</summary>
    public static string NameOf(Statistics stat) => $"heroes.advanced.gear.total_stats.stat.{Bars.FirstOrDefault(bar => bar.Stat == stat).Name}";

    public void Setup(Creature hero, Creature? prediction)
    {
        foreach (var (place, (stat, _)) in Bars.Index())
        {
            if (place == _bars.Count) _bars.Add(_bar.Instantiate<StatBarPresenter>(Object));
            _bars[place].Setup(stat, NameOf(stat), HeroStats.Of(hero, stat, ShowHeroDetailsStatsType.EXTENDED_BASIC).Own,
                HeroStats.Value(hero.EquipmentStats, stat), prediction == null ? 0 : HeroStats.Value(prediction, stat) - HeroStats.Value(hero, stat));
        }
    }
}

public sealed class StatBarPresenter : Component
{
    [SceneField] Image _icon = null!, _arrow = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _value = null!, _gear = null!, _change = null!;
    [SceneField] Sprite _up = null!, _down = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <param name="name">A key.</param>
    /// <param name="value">Shares are shares, not percent.</param>
    public void Setup(Statistics stat, string name, float value, float gear, float change)
    {
        bool percent = HeroStats.IsPercent(stat);
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(stat));
        _name.IDS = name;
        _value.Value = Format(value);
        _gear.Value = Counts(gear) ? Format(gear, withSign: true) : "";
        _gear.Color = gear < 0 ? Palette.Negative : Palette.TextGold;
        _arrow.Object.SetActive(Counts(change));
        _arrow.Sprite = change > 0 ? _up : _down;
        _change.Value = Counts(change) ? Format(Math.Abs(change)) : "";
        _change.Color = change > 0 ? Palette.Positive : Palette.Negative;

        bool Counts(float number) => Math.Abs(number) >= (percent ? .005f : .5f); // what would read as 0 says nothing
        string Format(float number, bool withSign = false) => percent ? _texts.FormatAsPercent(number, withSign) : _texts.FormatAsNumber(number, withSign);
    }
}
