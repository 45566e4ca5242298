using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Arena.Dragons;

public sealed class DragonsMainPanelPresenter : PanelBase<DragonsMainPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _webContent = null!;
    [SceneField] ExclusivePanelManager _content = null!;

    /// <summary>Knows the presenter of each tab.</summary>
    public PresenterMap Tabs => _content.PresenterMap;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.WebContent, _webContent);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.CurrentTab);
        Model.OnTabChanged += ShowTab;
    }

    protected override void UnbindModel() => Model.OnTabChanged -= ShowTab;

    void ShowTab() => _content.SwitchTo(Model.CurrentTab).Forget();
}
