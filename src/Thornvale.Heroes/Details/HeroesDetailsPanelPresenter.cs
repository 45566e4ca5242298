using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;

namespace Thornvale.Heroes.Details;

public sealed class HeroesDetailsPanelPresenter : PanelBase<HeroesDetailsPanel>
{
    const int StarPlaces = 6;

    [SceneField] LessonPointer _lesson = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] Text _power = null!;
    [SceneField] Image _rays = null!;
    [SceneField] Sprite[] _raysOf = [];
    [SceneField] AnimatedCircle _rings = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] SwipeDetector _stage = null!;
    [SceneField] SignButton _previous = null!, _next = null!, _totalStats = null!, _share = null!;
    [SceneField] CustomToggle _lock = null!;
    [SceneField] HeroEquipmentPresenter _equipment = null!;
    [SceneField] RelicSlot _relic = null!;
    [SceneField] LevelBarPresenter _level = null!;
    [SceneField] Toggle _withGear = null!;
    [SceneField] HeroDetailStats _stats = null!;
    [SceneField] ActiveSetsIcons _sets = null!;
    [SceneField] DotNotificationComponent _newGear = null!, _availableAscension = null!;
    [SceneField] ActionButton _gear = null!, _advanced = null!, _awakening = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_previous.Subscribe(() => Model.Swipe(-1)));
        DisposeOnUnbind(_next.Subscribe(() => Model.Swipe(1)));
        DisposeOnUnbind(_share.Subscribe(Model.ShareHero));
        DisposeOnUnbind(_totalStats.Subscribe(Model.ShowTotalStats));
        DisposeOnUnbind(_withGear.Subscribe(_ => Model.ToggleGearStatsVisibility()));
        DisposeOnUnbind(_gear.Subscribe(() => Model.OpenHeroEquipment()));
        DisposeOnUnbind(_advanced.Subscribe(Model.OpenAdvancedDetails));
        DisposeOnUnbind(_awakening.Subscribe(Model.OpenHeroAwakening));
        _stats.SkillClicked = Model.ShowSkill;
        _equipment.Clicked = Model.OpenHeroEquipment;
        _relic.Clicked = Model.OpenRelic;
        _relic.LongPressed = Model.OpenRelicWindow;
        _sets.Clicked = Model.ShowEquippedSets;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _lesson.PointAt(null);
        _figure.CleanUp();
    }

    protected override void Awake()
    {
        _lock.ClickAction += locked => Model.SetHeroLocked(!locked).Forget();
        _stage.OnClick += () => Model.ShowHeroPreview().Forget();
        _stage.OnSwipeLeft += () => Model.Swipe(1);
        _stage.OnSwipeRight += () => Model.Swipe(-1);
    }

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (hero.Ascension, hero.Awakening, hero.BloodStars, StarPlaces);
        _kind.Setup(hero.CreatureConfigId, hero.Rarity, hero.Class);
        _rays.Sprite = _raysOf.For(hero.Rarity);
        _power.Value = _texts.FormatAsNumber(hero.Power);
        _lock.Setup(Model.IsLocked);
        _level.Setup(hero.Level, hero.Experience, hero.Ascension);
        _withGear.SetSilently(Model.GearStatsVisible);
        _stats.Setup(hero, Model.GearStatsVisible ? ShowHeroDetailsStatsType.EXTENDED_BASIC : ShowHeroDetailsStatsType.BASIC);
        _equipment.Setup(hero.Equipment);
        _sets.Setup(hero.ActiveSets);
        _relic.Object.SetActive(Model.HasRelics);
        _relic.Setup(hero.Relic);
        _newGear.Setup(Model.HasNewGear);
        _availableAscension.Setup(Model.CanAscend);
        _gear.Off = !Model.CanOpen(Mode.EQUIPMENT);
        _advanced.LabelIds = Model.NextStep switch
        {
            Mode.ASCENSION => "heroes.growth.ascension",
            Mode.SKILL_TREE => "heroes.growth.skill_tree",
            _ => "heroes.details.grow",
        };
        _advanced.Off = !Model.CanOpen(Mode.LEVEL_UP);
        _awakening.Off = !Model.CanAwaken;
        ShowFigure(hero);
        Highlight();
    }

    /// <summary>The same hero is left alone.</summary>
    void ShowFigure(Creature hero)
    {
        if (!_figure.Show(hero.AppearanceId)) return;
        _rings.Setup(hero.Color);
        _rings.ProperAnimation();
        _figure.Rect.KillTweens(complete: true); // the one before may still grow
        _figure.Rect.ScaleTo(_figure.Rect.Scale, .3f).From(_figure.Rect.Scale * .9f).Ease(Eases.OutBack);
    }

    void Highlight()
    {
        _lesson.PointAt(Model.HighlightMode switch
        {
            DetailTabHighlight.BUTTON_LEVELUP => _advanced.Object,
            DetailTabHighlight.BUTTON_AWAKE => _awakening.Object,
            DetailTabHighlight.GEAR_WEAPON => _equipment.GetSlot(GearSlotType.WEAPON)!.Object,
            _ => null,
        });
    }
}
