using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells the window stack and the panel layer who draws the windows that all features share.</summary>
public sealed class CommonWindows : RootElementBase
{
    [SceneField] ConfirmWindowPresenter _confirmWindow = null!;
    [SceneField] ErrorPanelPresenter _errorPanel = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_windowStack.PresenterMap.Register<ConfirmWindow2>(_confirmWindow));
        DisposeOnUnload(_panels.PresenterMap.Register<ErrorPanel>(_errorPanel));
        return Task.CompletedTask;
    }
}

public sealed class CommonWindowsModule : IFeatureModule
{
    public void Install(ContainerBuilder services) { }
    public IEnumerable<string> Scenes => [nameof(CommonWindows)];
}
