using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells the window stack and the panel layer who draws the windows and toasts that all features share.</summary>
public sealed class CommonWindows : RootElementBase
{
    [SceneField] ConfirmWindowPresenter _confirmWindow = null!;
    [SceneField] ErrorPanelPresenter _errorPanel = null!;
    [Inject] WindowStack _windowStack = null!;
    [SceneField] Template _toast = null!;
    [Inject] ToastManager2 _toastManager = null!;
    [Inject] IInjector _injector = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_windowStack.PresenterMap.Register<ConfirmWindow2>(_confirmWindow));
        DisposeOnUnload(_panels.PresenterMap.Register<ErrorPanel>(_errorPanel));
        DisposeOnUnload(_toastManager.PresenterMap.Register<Toast>(new PresenterFactory<ToastPresenter2>(_toast, Object, _injector)));
        return Task.CompletedTask;
    }
}

public sealed class CommonWindowsModule : IFeatureModule
{
    public void Install(ContainerBuilder services) { }
    public IEnumerable<string> Scenes => [nameof(CommonWindows)];
}
