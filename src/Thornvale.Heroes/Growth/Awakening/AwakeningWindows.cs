namespace Thornvale.Heroes.Growth.Awakening;

/// <summary>Tells what each awakening gives, and which of them the hero has stars for.</summary>
public sealed record HeroesAwakeningInfoWindow(WindowStack WindowStack, Creature Hero, IReadOnlyList<AwakeningStatModifier> AwakeningStatModifications)
    : IQuestion<bool>;

public sealed class HeroesAwakeningInfoWindowPresenter : WindowPresenter<HeroesAwakeningInfoWindow>
{
    [SceneField] AwakeningBonusPresenter[] _steps = [];
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.WindowStack.Pop().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.Title = _texts.GetText("heroes.awake.info.title", LocalizationHelper.CreatureName(Model.Hero.CreatureConfigId));
        foreach (var (index, row) in _steps.Index())
        {
            row.Object.SetActive(index < Model.AwakeningStatModifications.Count);
            if (index < Model.AwakeningStatModifications.Count)
                row.Setup(index + 1, Model.AwakeningStatModifications[index].Modifiers, index < Model.Hero.Ascension);
        }
    }
}

/// <summary>What one awakening gives.</summary>
public sealed class AwakeningBonusPresenter : Component
{
    [SceneField] Text _numberText = null!, _statsText = null!, _bonusText = null!;
    [SceneField] Image _star = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(int step, IReadOnlyList<StatisticsModification> modifiers, bool isAvailable)
    {
        _numberText.Value = $"{step}";
        _statsText.Value = string.Join(", ", modifiers.Select(bonus => _texts.GetText(LocalizationHelper.GearMainStat(bonus.Statistics))));
        _bonusText.Value = modifiers is [var first, ..] ? _texts.FormatStat(first.Statistics, first.ModificationType, first.Value, withSign: true) : "";
        (_statsText.Color, _bonusText.Color) = isAvailable ? (Palette.Text, Palette.TextGold) : (Palette.TextOff, Palette.TextOff);
        _star.Grey = !isAvailable;
    }
}

/// <summary>What the awakening has given.</summary>
public sealed record HeroesAwakeningSummaryWindow(WindowStack WindowStack, Creature Hero, IReadOnlyList<StatisticsModification> Bonuses) : IQuestion<bool>
{
    public void Close() => WindowStack.Answer(this, true).Forget();
}

public sealed class HeroesAwakeningSummaryWindowPresenter : WindowPresenter<HeroesAwakeningSummaryWindow>
{
    [SceneField] NewHeroCardPresenter _card = null!;
    [SceneField] AwakeningBonuses _bonuses = null!;
    [SceneField] ActionButton _confirmButton = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = LocalizationHelper.CreatureName(Model.Hero.CreatureConfigId);
        _card.Setup(Model.Hero);
        _bonuses.Setup(Model.Bonuses);
        _sounds.PlayUISound(UISoundId.ArenaLevelUpHero);
        DisposeOnUnbind(_confirmButton.Subscribe(Model.Close));
    }
}
