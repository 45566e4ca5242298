using static Thornvale.Heroes.Growth.Awakening.HeroesAwakeningPanel;

namespace Thornvale.Heroes.Growth.Awakening;

public sealed class HeroesAwakeningPanelPresenter : PanelBase<HeroesAwakeningPanel>
{
    const int Places = 6;

    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Image _rays = null!;
    [SceneField] Sprite[] _raysOf = [];
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] LocalizableText _detailsDescription = null!;
    [SceneField] AwakeningBonuses _stats = null!;
    [SceneField] AwakeningIngredient[] _awakeningIngredients = [];
    [SceneField] SceneObject _ingredients = null!, _increaseAscensionPanel = null!, _maxAwakeningReachedPanel = null!, _loadingIndicator = null!;
    [SceneField] SignButton _infoButtonArea = null!;
    [SceneField] WebContentPresenter _webContentPresenter = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _highlighted;

    public override void Initialize() => RegisterPresenter(model => model.WebContent, _webContentPresenter);

    protected override void BindModel()
    {
        DisposeOnUnbind(_infoButtonArea.Subscribe(Model.OpenInfoWindow));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Highlight(null);
        _figure.CleanUp();
    }

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (hero.Ascension, hero.Awakening, hero.BloodStars, Places);
        _rays.Sprite = _raysOf.For(hero.Rarity);
        var complete = Model.HasReachedMaxAwakening;
        _detailsDescription.IDS = complete ? "heroes.awake.success_popup.label" : "heroes.awake.stats_increase.tooltip";
        _loadingIndicator.SetActive(Model.AwakeningStatModifications == null);
        _stats.Setup(AwakeningService.OfNextStep(hero, Model.AwakeningStatModifications ?? []));
        _maxAwakeningReachedPanel.SetActive(complete);
        _ingredients.SetActive(!complete && Model.HasEnoughAscension);
        _increaseAscensionPanel.SetActive(!complete && !Model.HasEnoughAscension);
        foreach (var (view, item) in _awakeningIngredients.Zip(Model.Cost))
        {
            view.Setup(item, Model.Owned(item));
            view.Clicked = () => Model.OnIngredientClick(item);
        }
        _figure.Show(hero.AppearanceId);
        Highlight(Model.Highlight switch { HighlightType.DUST => _ingredients, HighlightType.STATS => _stats.Object, _ => null });
    }

    void Highlight(SceneObject? target)
    {
        if (target == _highlighted) return;
        if (_highlighted != null) _objectHighlighter.SetHighlight(_highlighted, false);
        if (target != null) _objectHighlighter.SetHighlight(target, true);
        _highlighted = target;
        if (target != null && target == _stats.Object) TutorialArrowHelper.ShowArrow(_widgetOverlay, _stats.Rect, new(125, -220), rotation: 140);
        else TutorialArrowHelper.HideArrow(_widgetOverlay);
    }
}
