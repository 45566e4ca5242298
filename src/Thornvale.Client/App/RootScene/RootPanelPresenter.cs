using Autofac;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>Holds the layers of the usual screen, which live while it is shown.</summary>
public sealed class RootPanelPresenter : PanelBase<RootPanel>, ISceneInstaller
{
    [SceneField] ExclusivePanelManager _defaultPanel = null!, _bottomBar = null!;
    [SceneField] ConditionalPanelManager _defaultOverlay = null!, _bottomBarOverlay = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_defaultPanel, "DefaultPanel");
        services.Instance(_bottomBar, "BottomBar");
        services.Instance(_defaultOverlay, "DefaultOverlay");
        services.Instance(_bottomBarOverlay, "BottomBarOverlay");
        services.Single<RootPanel>();
    }

    public override void Initialize()
    {
        foreach (IDataPresenter layer in new IDataPresenter[] { _defaultPanel, _bottomBar, _defaultOverlay, _bottomBarOverlay }) RegisterDataPresenter(layer);
    }
}
