namespace Thornvale.Battles.Summary;

/// <summary>A hero after a battle: his experience fills, and with each new level he hops and is heard.</summary>
public sealed class HeroSlotAfterBattle : Component
{
    const float Delay = 1, FullBar = 2, Hop = .18f;

    [SceneField] NewHeroCardPresenter _card = null!;
    [SceneField] LongPressButton _button = null!;
    [SceneField] ThinBar _bar = null!;
    [SceneField] Text _gain = null!;
    [SceneField] SceneObject _levelUp = null!, _maxLevel = null!;
    [SceneField] HeroAfterBattleHintPresenter _hint = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject(Optional = true)] SoundsManager? _sounds = null; // the gallery is silent
    Creature _hero = null!;
    HeroLevelChange _change = null!;
    Tween? _show;

    public Action? Clicked { get; set; }

    int Top => _config.CreatureUpgradeCostsConfig.GetHighestLevelUpgradeCost(_hero.Ascension)?.Level ?? 0;

    /// <summary>A tip was clicked.</summary>
    public Action? HintClicked { get; set; }

    /// <param name="hint">In place of what he has learnt.</param>
    public void Setup(Creature hero, HeroLevelChange change, HeroHint? hint = null)
    {
        _hint.Setup(hint);
        (_hero, _change) = (hero, change);
        _card.Setup(hero);
        _gain.Value = _texts.GetText("summary.experience", _texts.FormatAsShortNumber(change.ExperienceGained, withSign: true));
    }

    /// <param name="skip">Shows only how it ends.</param>
    public void Show(bool skip)
    {
        _show?.Kill();
        if (skip || _change.ExperienceGained == 0 || _change.LevelBefore >= Top)
        {
            ShowEnd();
            return;
        }
        ShowLevel(_change.LevelBefore, _change.ExperienceBefore);
        _levelUp.SetActive(false);
        _maxLevel.SetActive(false);
        var show = new Sequence().For(this).Interval(Delay);
        var from = Share(_change.LevelBefore, _change.ExperienceBefore);
        for (var level = _change.LevelBefore; level < _hero.Level; level++)
        {
            var reached = level + 1;
            show.Append(Fill(from, 1)).Append(() => Reach(reached)).Append(_card.Rect.MoveYTo(24, Hop).Ease(Eases.OutQuad))
                .Append(_card.Rect.MoveYTo(0, Hop).Ease(Eases.OutBounce));
            from = 0;
        }
        if (_hero.Level < Top) show.Append(Fill(from, Share(_hero.Level, _hero.Experience)));
        _show = show.Append(ShowEnd);
    }

    Tween Fill(float from, float to) => Tween.Value(from, to, Math.Max(.2f, (to - from) * FullBar), _bar.Reset).Ease(Eases.InOutQuad);

    void Reach(int level)
    {
        ShowLevel(level, 0);
        _sounds?.PlayUISound(UISoundId.ArenaLevelUpHero);
    }

    void ShowEnd()
    {
        var isTop = _hero.Level >= Top;
        ShowLevel(_hero.Level, _hero.Experience);
        var tells = !_hint.Object.ActiveSelf;
        _bar.Object.SetActive(tells && !isTop);
        _maxLevel.SetActive(tells && isTop);
        _levelUp.SetActive(tells && !isTop && _change.LevelGained > 0);
        _gain.Object.SetActive(tells && !isTop && _change.LevelGained == 0);
    }

    void ShowLevel(int level, int experience)
    {
        _card.Card.Level = level;
        _bar.Reset(Share(level, experience));
    }

    float Share(int level, int experience) =>
        _config.CreatureUpgradeCostsConfig.GetUpgradeCost(_hero.Ascension, level) is > 0 and var needed ? (float)experience / needed : 0;

    protected override void OnDisable() => _show?.Kill();

    protected override void Awake()
    {
        _button.Clicked += () => Clicked?.Invoke();
        _hint.Subscribe(() => HintClicked?.Invoke());
    }
}
