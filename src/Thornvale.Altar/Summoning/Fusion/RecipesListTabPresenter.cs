using Thornvale.Altar.Summoning.Heroes;

namespace Thornvale.Altar.Summoning.Fusion;

public sealed class RecipesListTabPresenter : PanelBase<RecipesListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() => _list.SetViews<HeroRecipePresenter, HeroRecipe>(_row, (row, recipe) => row.Show(recipe));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh() => _list.SetContent(Model.Recipes, recipe => recipe.Hero.CreatureConfigId);
}
