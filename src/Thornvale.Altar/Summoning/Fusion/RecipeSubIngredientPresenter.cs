using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>A hero of whom another one can be made who is needed himself.</summary>
public sealed class RecipeSubIngredientPresenter : Component
{
    [SceneField] SimpleHeroIconWithLevelFlag _hero = null!;
    [SceneField] LongPressButton _button = null!;
    [SceneField] SceneObject _mask = null!, _fusionLabel = null!;
    [SceneField] DotNotificationComponent _notificationDot = null!;
    [Inject] FusionGivers _givers = null!;
    [Inject] MissingGivers _missing = null!;
    [Inject] CreatureWindowManager _creatureWindows = null!;
    [Inject] GameConfig _config = null!;
    Ingredient? _ingredient;

    protected override void Awake()
    {
        _button.Subscribe(() => _missing.Explain(_ingredient!));
        _button.LongPressed += () => _creatureWindows.OpenBasicHeroWindow(_ingredient!.Id, CreatureWindowLocation.FUSION).Forget();
    }

    public void Setup(Ingredient ingredient)
    {
        _ingredient = ingredient;
        var (hero, status) = (_config.CreaturesConfig.GetCreatureConfig(ingredient.Id)!, _givers.GetStatus(ingredient));
        _hero.Setup(hero.AppearanceId, hero.Color, ingredient.Ascension, awake: 0, ingredient.Level);
        _mask.SetActive(status != Status.READY);
        _notificationDot.Setup(status is not (Status.READY or Status.NONE or Status.GUILD_WAR_DEFENCE_HERO));
        _fusionLabel.SetActive(_config.RecipesConfig.HasFusionSource(ingredient.Id));
    }
}
