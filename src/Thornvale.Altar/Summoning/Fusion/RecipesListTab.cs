using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>The heroes who can be made of others now.</summary>
public sealed class RecipesListTab(FusionPanel panel, FusionGivers givers, AnalyticsManager analytics, IServerClock clock, GameConfig config)
    : SelectableModelBase, IAltarTab, IChanges
{
    public event Action? OnChange;

    public AltarPageIndex Page => AltarPageIndex.FUSIONS;
    public string Label => "altar.tab.fusions";
    public string Name => "fusions";

    public IReadOnlyList<HeroRecipe> Recipes { get; private set; } = [];

    public override void Selected()
    {
        Recipes = [];
        Refresh(clock.CurrentServerTime);
        DisposeOnDeselect(clock.Subscribe(Refresh));
    }

    public Task Follow(AltarSceneParameters link) =>
        config.RecipesConfig.GetRecipeConfig(link.RecipeId ?? "") is { } recipe ? GoToFusion(recipe) : Task.CompletedTask;

    public Task GoToFusion(Recipe recipe)
    {
        analytics.Send(analytics.FusionEvents.OpenFusion(recipe.Id));
        return panel.Open(recipe);
    }

    /// <summary>Recipes come and go while the player looks.</summary>
    void Refresh(long now)
    {
        var recipes = config.RecipesConfig.Recipes.Where(recipe => recipe.Category == GameItemCategory.HERO && recipe.IsAvailable(now))
            .OrderBy(recipe => recipe.Order).ToArray();
        if (recipes.Select(recipe => recipe.Id).SequenceEqual(Recipes.Select(shown => shown.Hero.CreatureConfigId))) return;
        Recipes = [.. recipes.Select(recipe => new HeroRecipe(config.CreaturesConfig.GetCreatureConfig(recipe.Id)!, () => GoToFusion(recipe))
        {
            EndTimestamp = recipe.EndTimestamp,
            Givers = [.. recipe.Ingredients.Select(ingredient => (ingredient.Id, givers.GetStatus(ingredient) != FusionPanelIngredientStatus.NONE))],
        })];
        OnChange?.Invoke();
    }
}
