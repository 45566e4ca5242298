using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Tests.Example;

/// <summary>Loaded when the feature is first opened: it holds the presenters and registers them.</summary>
public sealed class AlmanacScene : RootElementBase
{
    [SceneField] AlmanacPanelPresenter _panel = null!;
    [SceneField] AlmanacWindowPresenter _window = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] WindowStack _windows = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] AlmanacFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<AlmanacPanel>(_panel));
        DisposeOnUnload(_windows.PresenterMap.Register<AlmanacWindow>(_window));
        DisposeOnUnload(_navigation.Register("Almanac", _feature));
        return Task.CompletedTask;
    }
}
