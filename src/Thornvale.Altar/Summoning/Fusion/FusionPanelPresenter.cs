namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>Who comes out of the fusion stands above those who go into it.</summary>
public sealed class FusionPanelPresenter : PanelBase<FusionPanel>
{
    /// <summary>From one ingredient to the next.</summary>
    const float Column = 260;

    /// <summary>All stands lower where nobody has givers of his own below him.</summary>
    const float Lower = 170;

    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Image _rays = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] ActionButton _fusionButton = null!;
    [SceneField] LongPressButton _stage = null!;
    [SceneField] RectTransform[] _content = [];
    [SceneField] SceneObject _ingredientsParent = null!;
    [SceneField] Template _ingredient = null!;
    [SceneField] CanvasGroup _ring = null!;
    [SceneField] ParticleEmitter _greeting = null!;
    [SceneField] WebContentPresenter _help = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _raysOf = [];
    [Inject] AssetBundleMap _bundles = null!;
    [Inject] CreatureWindowManager _creatureWindows = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<RecipeIngredientPresenter> _ingredients = [];
    IDisposable? _shownFigure;
    string? _shownHero;

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_fusionButton.Subscribe(() => Model.PerformFusion(Model.ActiveRecipe)));
        DisposeOnUnbind(_clock.Subscribe(_ => RefreshButton()));
        _stage.LongPressed += ShowTarget;
        Follow(Model, Refresh);
        Greet(CancelOnUnbind()).Forget();
    }

    protected override void UnbindModel()
    {
        _stage.LongPressed -= ShowTarget;
        _shownFigure?.Dispose();
        (_shownFigure, _shownHero) = (null, null);
    }

    void Refresh()
    {
        var isNew = _shownHero != Model.ActiveRecipe.Id;
        if (isNew) ShowHero();
        var ingredients = Model.ActiveRecipe.Ingredients;
        while (_ingredients.Count < ingredients.Count) _ingredients.Add(_ingredient.Instantiate<RecipeIngredientPresenter>(_ingredientsParent));
        foreach (var (place, view) in _ingredients.Index())
        {
            view.Object.SetActive(place < ingredients.Count);
            if (place < ingredients.Count) view.Setup(ingredients[place], Model, fromMiddle: (place - (ingredients.Count - 1) / 2f) * Column);
        }
        RefreshButton();
        if (isNew) Appear();
    }

    void ShowHero()
    {
        var hero = Model.Target;
        _shownHero = Model.ActiveRecipe.Id;
        _rays.Sprite = _raysOf.For(hero.Rarity);
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        (_stars.Count, _stars.Of) = (hero.BaseAscension, hero.BaseAscension);
        _kind.Setup(hero.CreatureConfigId, hero.Rarity, hero.Class);
        _fusionButton.SetIconWithValue(Model.ActiveRecipe.Cost);
        foreach (var part in _content) part.AnchoredPosition = new(0, Model.HasOwnRecipes ? 0 : -Lower);
        _shownFigure?.Dispose();
        _shownFigure = _bundles.GetBundlePrefab(hero.AppearanceId) is { } bundle ? _figure.Setup(bundle, hero.AppearanceId) : null;
    }

    /// <summary>The light of those who are ready rises, one after the other, and then the ring shines.</summary>
    void Appear()
    {
        foreach (var (place, view) in _ingredients.Where(view => view.Object.ActiveSelf).Index()) view.Appear(delay: place * .1f);
        _ring.Rect.KillTweens();
        _ring.FadeTo(_fusionButton.Interactable && !_fusionButton.Off ? 1 : 0, .5f).From(0).Delay(.1f * _ingredients.Count + .4f);
    }

    void RefreshButton() => _fusionButton.ShowState(Model, Model.ActiveRecipe);

    void ShowTarget() => _creatureWindows.OpenBasicHeroWindow(Model.ActiveRecipe.Id, CreatureWindowLocation.FUSION).Forget();

    /// <summary>Sparks for who has just come out of a fusion: the great one, or one who can go into his.</summary>
    async Task Greet(CancellationToken cancel)
    {
        if (Model.Newcomer is not { } newcomer) return;
        await Game.Loop.Delay(1, cancel);
        Model.Newcomer = null;
        if (newcomer == Model.ActiveRecipe.Id) _greeting.Play();
        else _ingredients.Find(view => view.Object.ActiveSelf && view.HeroId == newcomer)?.Greet();
    }
}

static class FusionButton
{
    /// <summary>When the time of a recipe is over, its button can still be clicked, to say so.</summary>
    public static void ShowState(this ActionButton button, FusionPanel panel, Recipe recipe)
    {
        button.Off = !panel.IsAvailable(recipe);
        button.Interactable = button.Off || panel.IsPossible(recipe);
    }
}
