using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

public sealed class GuildWarRewardsMainPanelPresenter : PanelBase<GuildWarRewardsMainPanel>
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
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        if (IsActive && _content.TargetPanel != Model.Content) _content.SwitchTo(Model.Content).Forget();
    }

    public override void Activate()
    {
        base.Activate();
        Refresh();
    }
}
