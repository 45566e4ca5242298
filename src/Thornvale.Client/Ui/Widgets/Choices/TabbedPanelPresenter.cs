using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A screen with a page for each tab.</summary>
public interface ITabbedPanel : IChanges
{
    GenericTabBar TabBar { get; }
    WebContent WebContent { get; }
    /// <summary>The page of the chosen tab.</summary>
    object Content { get; }
}

/// <summary>Draws the tabs, the help button, and the page of the chosen tab.</summary>
public abstract class TabbedPanelPresenter<T> : PanelBase<T> where T : class, ITabbedPanel
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _content = null!;

    /// <summary>Its page is about the tab that is shown.</summary>
    public SceneObject HelpButton => _help.Object;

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

    protected virtual void Refresh()
    {
        if (IsActive && _content.TargetPanel != Model.Content) _content.SwitchTo(Model.Content).Forget();
    }

    /// <summary>Another tab may have been chosen while the screen was on its way.</summary>
    public override void Activate()
    {
        base.Activate();
        Refresh();
    }
}
