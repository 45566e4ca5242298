using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Profile;

public sealed class PlayerProfilePanelPresenter : PanelBase<PlayerProfilePanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _content = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.WebContent, _help);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.Content);
        Follow(Model, ShowTab);
    }

    void ShowTab()
    {
        if (_content.TargetPanel != Model.Content) _content.SwitchTo(Model.Content).Forget();
    }
}
