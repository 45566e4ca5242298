using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Bars;

public sealed class BottomBarSceneRoot : RootElementBase
{
    [SceneField] BottomBarPresenter3 _bar = null!;
    [SceneField] CustomActionBottomBarPresenter _customAction = null!;
    [Inject] RootPanel _rootPanel = null!;

    public override Task Load()
    {
        DisposeOnUnload(_rootPanel.BottomBar.PresenterMap.Register<BottomBar>(_bar));
        DisposeOnUnload(_rootPanel.BottomBar.PresenterMap.Register<CustomActionBottomBar>(_customAction));
        return Task.CompletedTask;
    }
}
