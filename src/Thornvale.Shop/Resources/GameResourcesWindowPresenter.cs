using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop;

public sealed class GameResourcesWindowPresenter : WindowPresenter<GameResourcesWindow>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] SceneObject _groups = null!;
    [SceneField] Template _group = null!;
    readonly List<ResourceGroupView> _views = [];
    CardAssetsTab _shown;

    public override void Initialize() => RegisterPresenter(model => model.TabBar, _tabBar);

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var groups = Model.Groups;
        while (_views.Count < groups.Count) _views.Add(_group.Instantiate<ResourceGroupView>(_groups));
        foreach (var (index, view) in _views.Index()) view.Show(groups.ElementAtOrDefault(index), Model.OpenItemWindow);
        if (_shown != Model.CurrentTab) _scroll.NormalizedPosition = new(0, 1);
        _shown = Model.CurrentTab;
    }
}
