using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Net;

namespace Thornvale.Client.App;

public sealed class DisconnectedRoot : RootElementBase, IUpdate
{
    [SceneField] DisconnectedPanelPresenter _disconnected = null!;
    [SceneField] ServerMaintenancePanelPresenter _maintenance = null!;
    [SceneField] SoftDisconnectPanelPresenter _softDisconnect = null!;
    [SceneField] ReconnectPanelPresenter _reconnect = null!;
    [SceneField] NoNetworkPanelPresenter _noNetwork = null!;
    [SceneField] ServerMaintenanceWidget _maintenanceWidget = null!;
    [SceneField] SceneObject _lateReply = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject("BlockingLayer")] ExclusivePanelManager _blockingLayer = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] Disconnected _feature = null!;
    [Inject] ServerMaintenanceManager _maintenanceManager = null!;
    [Inject] ApplicationLifeCycle _lifeCycle = null!;
    [Inject] KivConnection _connection = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<DisconnectedPanel>(_disconnected));
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<ServerMaintenancePanel>(_maintenance));
        DisposeOnUnload(_blockingLayer.PresenterMap.Register<SoftDisconnectPanel>(_softDisconnect));
        DisposeOnUnload(_blockingLayer.PresenterMap.Register<ReconnectPanel>(_reconnect));
        DisposeOnUnload(_blockingLayer.PresenterMap.Register<NoNetworkPanel>(_noNetwork));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.DISCONNECTED, _feature));
        DisposeOnUnload(_widgetOverlay.Register("ServerMaintenanceWidget", _maintenanceWidget.Object));
        DisposeOnUnload(_widgetOverlay.Register("LateReply", _lateReply));
        _maintenanceManager.OnAnnouncementChanged += AnnouncementChanged;
        DisposeOnUnload(new GenericDisposable(() => _maintenanceManager.OnAnnouncementChanged -= AnnouncementChanged));
        AnnouncementChanged();
        return Task.CompletedTask;
    }

    /// <summary>Whoever has clicked must see that the game waits, and not he. The loading screen shows it in its own way.</summary>
    public void Update(float dt) => _lateReply.SetActive(_connection.Late && _lifeCycle.CheckConnectionStatus());

    void AnnouncementChanged() => _maintenanceWidget.Object.SetActive(_maintenanceManager.AnnouncedStart != null);
}
