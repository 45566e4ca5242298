using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Help;
using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>One recipe: who comes out of it, and who goes into it. From here it is followed, with all questions before and the celebration after.</summary>
public sealed class FusionPanel(Lazy<AltarFeature> altar, FusionGivers givers, PerformFusionMessage performFusion, RootSceneHelper rootSceneHelper,
    CurrencyPanel2 currencies, WindowStack windowStack, ToastManager2 toasts, NotEnoughResources resources, WebContent help,
    AnalyticsManager analytics, SignalBus signals, IServerClock clock, GameConfig config) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public WebContent Help => help;
    public Recipe ActiveRecipe { get; private set; } = new();
    public CreatureConfig Target => config.CreaturesConfig.GetCreatureConfig(ActiveRecipe.Id) ?? new();

    /// <summary>Whether some ingredients can be made by a fusion themselves.</summary>
    public bool HasOwnRecipes => ActiveRecipe.Ingredients.Exists(ingredient => config.RecipesConfig.HasFusionSource(ingredient.Id));

    /// <summary>Who has just come out of a fusion, until the screen has greeted him.</summary>
    public string? Newcomer { get; set; }

    public override void Selected()
    {
        help.SetTargetContent(WebViewHelpContent.ALTAR_FUSIONS);
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
    }

    public Task Open(Recipe recipe)
    {
        ActiveRecipe = recipe;
        OnChange?.Invoke();
        return altar.Value.ShowScreen(this, new AltarSceneParameters { TabId = AltarPageIndex.FUSIONS, RecipeId = recipe.Id });
    }

    public bool IsAvailable(Recipe recipe) => recipe.IsAvailable(clock.CurrentServerTime);
    public bool IsPossible(Recipe recipe) => IsAvailable(recipe) && !givers.Choose(recipe).Contains(null);

    /// <returns>Whether the recipe can still be used; otherwise the player is told.</returns>
    public bool CheckTime(Recipe recipe)
    {
        if (!IsAvailable(recipe)) toasts.Show(new Toast { Description = "fusion.out.of.time" });
        return IsAvailable(recipe);
    }

    public async Task<Result> PerformFusion(Recipe recipe)
    {
        if (!CheckTime(recipe) || !IsPossible(recipe) || await AskForGivers(recipe) is not { } heroes) return Result.Ok;
        Result result = await performFusion.DecideAsync(new() { RecipeId = recipe.Id, IngredientsIds = [.. heroes.Select(hero => hero.Id)] });
        if (!result.Success) return result;
        var target = config.CreaturesConfig.GetCreatureConfig(recipe.Id)!;
        var ingredients = recipe.Ingredients.Select(ingredient => ingredient.Id);
        analytics.Send(analytics.FusionEvents.PerformFusion(recipe.Id, recipe.Cost.Amount, target.BaseAscension, ingredients));
        Celebrate(target).Forget();
        return result;
    }

    /// <returns>Nothing when the player has changed his mind, or can't pay.</returns>
    async Task<Creature[]?> AskForGivers(Recipe recipe)
    {
        currencies.Highlighted = true;
        try
        {
            Creature[]? heroes = [.. givers.Choose(recipe).OfType<Creature>()];
            if (recipe.Ingredients.Exists(ingredient => givers.GetHeroes(ingredient, Status.READY).Skip(1).Any()))
                heroes = await windowStack.Ask(new MultipleIngredientsWindow(windowStack, givers, recipe));
            if (heroes == null || !await windowStack.Ask(new ConfirmFusionWindow(windowStack, this, recipe, heroes))) return null;
            Price price = recipe.Cost;
            return await resources.Covers(price, "FUSION") ? heroes : null;
        }
        finally { currencies.Highlighted = false; }
    }

    async Task Celebrate(CreatureConfig target)
    {
        var hero = new SimpleHero { CreatureConfigId = target.CreatureConfigId, Ascension = target.BaseAscension }.ToCreature(config.CreaturesConfig);
        var celebration = new HeroCelebration(hero, HeroCelebration.Occasion.FUSION);
        await rootSceneHelper.SetupFullScreen(celebration, isPlusVisible: true);
        if (!await celebration.Ended) return;
        Newcomer = target.CreatureConfigId;
        await Open(ActiveRecipe);
    }
}
