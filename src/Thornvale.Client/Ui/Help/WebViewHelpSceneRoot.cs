using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Help;

/// <summary>The scene of the help: the same panel fills the screen or stands in a window.</summary>
public sealed class WebViewHelpSceneRoot : RootElementBase
{
    [SceneField] WebViewHelpPresenter _panel = null!, _window = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject] WindowStack _windowStack = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<WebViewHelpPanel>(_panel));
        DisposeOnUnload(_windowStack.PresenterMap.Register<WebViewHelpPanel>(_window));
        return Task.CompletedTask;
    }
}

public sealed class WebViewHelpInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<WebViewHelpLinksData>();
        services.Single<WebViewHelpPanel>();
        services.Single<WebViewHelp>();
        services.RegisterType<WebContent>();
    }
}
