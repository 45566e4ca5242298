using Thornvale.Heroes.Index.Gifts;
using static Thornvale.Heroes.Index.Details.HeroesIndexHeroDetailsPanel2;

namespace Thornvale.Heroes.Index.Details;

public sealed class HeroesIndexHeroDetailsPanelPresenter2 : PanelBase<HeroesIndexHeroDetailsPanel2>
{
    const int StarPlaces = 6;

    [SceneField] RecycledRows _heroes = null!;
    [SceneField] Template _hero = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] LocalizableText _faction = null!;
    [SceneField] ImageFromBundle2 _factionIcon = null!;
    [SceneField] Image _rays = null!;
    [SceneField] Sprite[] _raysOf = [];
    [SceneField] AnimatedCircle _rings = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] SwipeDetector _stage = null!;
    [SceneField] SignButton _previous = null!, _next = null!, _awakening = null!, _preview = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] ActionButton _view = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] HeroDetailStats _stats = null!;
    [SceneField] LexiconGiftPresenter _gift = null!;
    string _shown = "";

    public override void Initialize() => _heroes.SetViews<HeroesTopBarIconPresenter, HeroState>(_hero,
        (view, hero) => view.Setup(hero, hero.Id == Model.SelectedHero.Id, () => Model.SelectHero(hero)));

    protected override void Awake()
    {
        _stage.OnClick += () => Model.OpenPreview().Forget();
        _stage.OnSwipeLeft += () => Model.Swipe(1);
        _stage.OnSwipeRight += () => Model.Swipe(-1);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_previous.Subscribe(() => Model.Swipe(-1)));
        DisposeOnUnbind(_next.Subscribe(() => Model.Swipe(1)));
        DisposeOnUnbind(_awakening.Subscribe(Model.OpenAwakeningInfo));
        DisposeOnUnbind(_preview.Subscribe(Model.OpenPreview));
        DisposeOnUnbind(_view.Subscribe(Model.SwitchCurrentStatsType));
        _stats.SkillClicked = Model.ShowSkill;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _figure.CleanUp();
        _shown = "";
    }

    /// <summary>Everything changes at once; only the figure comes when it is there.</summary>
    void Refresh()
    {
        var (config, hero, type) = (Model.SelectedHero.Config, Model.Creature, Model.CurrentShowStatsType);
        _name.TitleIds = LocalizationHelper.CreatureName(config.CreatureConfigId);
        (_stars.Count, _stars.Of) = (hero.Ascension, StarPlaces);
        (_stars.Awakened, _stars.Blood) = (type == ShowStatsType.AWAKENING ? hero.Awakening : 0, type == ShowStatsType.BLOOD_STARS ? hero.BloodStars : 0);
        _kind.Setup(config.CreatureConfigId, config.Rarity, config.Class);
        _faction.IDS = LocalizationHelper.CreatureFactionName(config.Faction);
        _factionIcon.Setup(Client.Services.Bundles.AssetPaths.FactionIcon(config.Faction, small: true));
        _rays.Sprite = _raysOf.For(config.Rarity);
        (_level.Level, _level.TileColor) = (hero.Level, config.Color);
        _loading.SetActive(!Model.IsPredicted);
        _view.LabelIds = $"index.stats.{type}".ToLowerInvariant();
        _stats.Setup(hero, type switch
        {
            ShowStatsType.ASCENSION => ShowHeroDetailsStatsType.LEXICON_ASCENSION,
            ShowStatsType.AWAKENING => ShowHeroDetailsStatsType.LEXICON_AWAKENING,
            _ => ShowHeroDetailsStatsType.LEXICON_BLOOD_STARS,
        }, showLevels: false);
        _gift.Setup(Model.Gift);
        _heroes.SetContent(Model.Heroes, other => other.Id);
        if (_shown != config.CreatureConfigId) _heroes.ScrollTo(config.CreatureConfigId, _shown.Length > 0 ? .25f : 0);
        _shown = config.CreatureConfigId;
        if (!_figure.Show(config.AppearanceId)) return;
        _rings.Setup(config.Color);
        _rings.ProperAnimation();
    }
}
