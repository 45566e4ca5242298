namespace Thornvale.Heroes.Details.TotalStats;

/// <summary>A statistic: the hero's own, what each source adds, and all together.</summary>
public sealed class HeroTotalStatPanelPresenter : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _baseText = null!, _artifactsText = null!, _crystaliumText = null!, _awakeningText = null!, _skillTreeText = null!, _totalText = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(Creature hero, Statistics stat, bool hasTrees)
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(stat));
        _name.IDS = HeroStats.NameOf(stat);
        _baseText.Value = Format(HeroStats.Of(hero, stat, ShowHeroDetailsStatsType.EXTENDED_BASIC).Own);
        ShowPart(_artifactsText, hero.EquipmentStats);
        ShowPart(_crystaliumText, hero.CrystaliumStats);
        ShowPart(_awakeningText, hero.AwakeningStats);
        ShowPart(_skillTreeText, hero.SkillTreeStats);
        _skillTreeText.Object.SetActive(hasTrees);
        _totalText.Value = Format(HeroStats.Value(hero, stat));

        string Format(float value, bool withSign = false) =>
            HeroStats.IsPercent(stat) ? _texts.FormatAsPercent(value, withSign) : _texts.FormatAsNumber(value, withSign);

        void ShowPart(Text text, Stats part)
        {
            var value = HeroStats.Value(part, stat);
            text.Value = Math.Abs(value) < (HeroStats.IsPercent(stat) ? .005f : .5f) ? "" : Format(value, withSign: true);
            text.Color = value < 0 ? Palette.Negative : Palette.Positive;
        }
    }
}

/// <summary>What a statistic is good for.</summary>
public sealed class StatMeaning : Component
{
    [SceneField] Image _icon = null!;
    [SceneField] LocalizableText _name = null!, _meaning = null!;
    [Inject] IAssets _assets = null!;

    public Statistics Stat { get; set; }

    protected override void Awake()
    {
        _icon.Sprite = _assets.Get<Sprite>(CreatureStatRow.IconOf(Stat));
        _name.IDS = HeroStats.NameOf(Stat);
        _meaning.IDS = $"heroes.stats.meaning.{Stat}".ToLowerInvariant();
    }
}
