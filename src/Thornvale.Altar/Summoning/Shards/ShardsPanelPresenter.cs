using Thornvale.Altar.Summoning.Heroes;

namespace Thornvale.Altar.Summoning.Shards;

public sealed class ShardsPanelPresenter : PanelBase<ShardsListTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _noShardsInfo = null!;

    public override void Initialize() => _list.SetViews<HeroRecipePresenter, HeroRecipe>(_row, (row, hero) => row.Show(hero));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _list.SetContent(Model.ShardItems, item => item.Hero.CreatureConfigId);
        _noShardsInfo.SetActive(Model.ShardItems.Count == 0);
    }
}
