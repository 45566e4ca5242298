using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Arena.Pvp;

public sealed class PvpMainPanelPresenter : PanelBase<PvpMainPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _content = null!;

    /// <summary>Knows the presenter of each tab.</summary>
    public PresenterMap Tabs => _content.PresenterMap;

    /// <summary>Its page is about the tab that is shown.</summary>
    public SceneObject HelpButton => _help.Object;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.Help, _help);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.Current);
        Model.TabChanged += ShowTab;
    }

    public override void Activate()
    {
        base.Activate();
        Model.Explain();
    }

    protected override void UnbindModel() => Model.TabChanged -= ShowTab;

    void ShowTab() => _content.SwitchTo(Model.Current).Forget();
}
