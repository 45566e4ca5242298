namespace Thornvale.Maps.HexMaps.Grind;

public sealed class GrindPanelPresenter : PanelBase<GrindPanel>
{
    [SceneField] RecycledRows _battles = null!;
    [SceneField] Template _battle = null!;

    public override void Initialize() => _battles.SetViews<GrindBattleItemPresenter, GrindBattleItem>(_battle, (row, item) => row.Setup(item, Model));

    protected override void BindModel()
    {
        Follow(Model, Refresh);
        _battles.ScrollTo(Model.Battle);
    }

    protected override void UnbindModel() => _battles.Clear();

    void Refresh() => _battles.SetContent(Model.Items, item => item.Tile.Name);
}
