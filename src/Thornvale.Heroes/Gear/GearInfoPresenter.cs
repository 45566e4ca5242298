namespace Thornvale.Heroes;

/// <summary>All about one piece of gear: what it is, what it gives, and its set.</summary>
public sealed class GearInfoPresenter : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!, _rarity = null!, _mainName = null!, _setName = null!, _setNote = null!;
    [SceneField] Text _rarityText = null!, _mainValue = null!;
    [SceneField] Image _mainIcon = null!;
    [SceneField] GearStatRow[] _additionalStats = [];
    [SceneField] ColoredIcon _setIcon = null!;
    [SceneField] SignButton _setInfo = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    [Inject] ToolTipManager2 _toolTips = null!;
    Gear? _gear;

    protected override void Awake() => _setInfo.Subscribe(() => _toolTips.Show(new SetTooltip2(_gear!.Set, _gear.Stars, _gear.Stars)));

    public void Setup(Gear gear)
    {
        _gear = gear;
        _icon.Setup(gear);
        _name.IDS = LocalizationHelper.GearSlot(gear.SlotType);
        _rarity.IDS = LocalizationHelper.Rarity(gear.Rarity, GameItemCategory.GEAR);
        _rarityText.Color = RarityColorSet.GetColor(gear.Rarity);
        _mainIcon.Sprite = _assets.Get<Sprite>(Client.Ui.Windows.CreatureStatRow.IconOf(gear.MainStat.Statistics));
        _mainName.IDS = TotalStatsPresenter.NameOf(gear.MainStat.Statistics);
        _mainValue.Value = _texts.FormatStat(gear.MainStat);
        foreach (var (place, row) in _additionalStats.Index()) row.Setup(gear.AdditionalStats.ElementAtOrDefault(place));
        _setIcon.Setup(gear.Set);
        _setName.IDS = LocalizationHelper.GearSetLongName(gear.Set);
        _setNote.IDS = LocalizationHelper.GearSetTooltipDescription(gear.Set);
    }
}

/// <summary>A lesser statistic of a piece, and how often it has risen.</summary>
public sealed class GearStatRow : Component
{
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _level = null!, _value = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(StatisticsModification? stat)
    {
        Object.SetActive(stat != null);
        if (stat == null) return;
        _name.IDS = TotalStatsPresenter.NameOf(stat.Statistics);
        _level.Value = stat.Level > 0 ? $"({_texts.FormatAsRawNumber(stat.Level)})" : "";
        _value.Value = _texts.FormatStat(stat);
    }
}
