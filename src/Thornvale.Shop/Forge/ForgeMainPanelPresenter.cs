namespace Thornvale.Shop;

public sealed class ForgeMainPanelPresenter : PanelBase<ForgeMainPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ForgeAnvil _anvil = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] EmptyPlace _empty = null!;
    [SceneField] Template _row = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.Help, _help);
        _list.SetViews<ForgeRow, ForgeItem>(_row, (row, item) => row.Show(item));
    }

    protected override void BindModel()
    {
        Follow(Model, Refresh);
        Model.Forged += _anvil.Forge;
        DisposeOnUnbind(_empty.Subscribe(Model.GoToRift));
    }

    protected override void UnbindModel() => Model.Forged -= _anvil.Forge;

    void Refresh()
    {
        _list.SetContent(Model.Items, item => item.Id);
        _empty.Object.SetActive(Model.Items.Count == 0);
        _anvil.Show(Model.Items.FirstOrDefault(item => item.IsReady));
    }
}
