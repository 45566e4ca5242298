using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>A hero who has to go into a fusion, and below him those of whom he can be made himself.</summary>
public sealed class RecipeIngredientPresenter : Component
{
    [SceneField] NewHeroCardPresenter _hero = null!;
    [SceneField] LongPressButton _button = null!;
    [SceneField] DotNotificationComponent _notificationDot = null!;
    [SceneField] SceneObject _ownRecipe = null!, _subIngredientsParent = null!;
    [SceneField] Template _subIngredient = null!;
    [SceneField] ActionButton _fusionButton = null!;
    [SceneField] Image _strand = null!;
    [SceneField] ParticleEmitter _greeting = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _strands = [];
    [Inject] FusionGivers _givers = null!;
    [Inject] MissingGivers _missing = null!;
    [Inject] CreatureWindowManager _creatureWindows = null!;
    [Inject] GameConfig _config = null!;
    readonly List<RecipeSubIngredientPresenter> _subIngredients = [];
    Ingredient? _ingredient;
    FusionPanel? _panel;
    Recipe? _recipe;

    public string? HeroId => _ingredient?.Id;

    protected override void Awake()
    {
        _button.Subscribe(() => _missing.Explain(_ingredient!));
        _button.LongPressed += () => _creatureWindows.OpenBasicHeroWindow(_ingredient!.Id, CreatureWindowLocation.FUSION).Forget();
        _fusionButton.Subscribe(() => _panel!.PerformFusion(_recipe!));
    }

    /// <param name="fromMiddle">Where he stands, from below the one who comes out.</param>
    public void Setup(Ingredient ingredient, FusionPanel panel, float fromMiddle)
    {
        (_ingredient, _panel, _recipe) = (ingredient, panel, _config.RecipesConfig.GetRecipeConfig(ingredient.Id));
        var status = _givers.GetStatus(ingredient);
        _hero.Setup(ingredient.AsHero());
        _hero.Card.State = status == Status.READY ? CardState.Selected : CardState.Off;
        _notificationDot.Setup(status is not (Status.READY or Status.NONE));
        PlaceStrand(fromMiddle);
        _strand.Object.SetActive(status == Status.READY && fromMiddle != 0);
        _ownRecipe.SetActive(_recipe != null);
        if (_recipe == null) return;

        while (_subIngredients.Count < _recipe.Ingredients.Count)
            _subIngredients.Add(_subIngredient.Instantiate<RecipeSubIngredientPresenter>(_subIngredientsParent));
        foreach (var (place, view) in _subIngredients.Index())
        {
            view.Object.SetActive(place < _recipe.Ingredients.Count);
            if (place < _recipe.Ingredients.Count) view.Setup(_recipe.Ingredients[place]);
        }
        _fusionButton.Interactable = panel.IsPossible(_recipe);
    }

    /// <summary>Its light rises beside the names and the button, and bends away from them, or from far outside towards the stage.</summary>
    void PlaceStrand(float fromMiddle)
    {
        const float outside = 300, nearest = 250;
        var (side, distance) = (Math.Sign(fromMiddle), Math.Abs(fromMiddle));
        _strand.Sprite = _strands.For(_hero.Card.TileColor);
        _strand.FlipX = side > 0 == distance > outside;
        _strand.Rect.AnchoredPosition = _strand.Rect.AnchoredPosition with { X = side * Math.Max(0, nearest - distance) };
    }

    public void Appear(float delay)
    {
        _strand.Rect.KillTweens();
        _strand.FillTo(1, .4f).From(0).Delay(delay);
    }

    public void Greet() => _greeting.Play();
}
