using System.Text;

namespace Thornvale.DevTools;

/// <summary>What does not fit into a cell of the overlay.</summary>
public sealed class DebugDetails : Component, IUpdate
{
    public enum Page { NONE, TUTORIAL, BACK_KEY, NOTIFICATIONS, BUNDLES, LINK, MAPS }

    [SceneField] SceneObject _window = null!, _bundlesContent = null!, _mapsContent = null!;
    [SceneField] Text _text = null!;
    [SceneField] TextField _link = null!;
    [SceneField] Template _bundle = null!, _map = null!;
    [Inject] BackButtonManager _backButtonManager = null!;
    [Inject] ApplicationNavigation _applicationNavigation = null!;
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] GameConfig _config = null!;
    [Inject] TutorialHistory _tutorial = null!;
    [Inject] WindowNotificationsManager _windowNotificationsManager = null!;
    [Inject] NotificationSideBar _notificationSideBar = null!;
    readonly StringBuilder _backButtonMonitorBuilder = new();
    readonly Dictionary<string, DebugOverlayAssetBundleElement> _bundleElements = [];
    readonly HashSet<string> _maps = [];
    Page _page;

    protected override void Awake() => _link.Submitted += link =>
    {
        Toggle(Page.LINK);
        _applicationNavigation.OpenDeepLink(link, goBackOnFailure: true);
    };

    public void Toggle(Page page)
    {
        _page = _page == page ? Page.NONE : page;
        _window.SetActive(_page != Page.NONE);
        _text.Object.SetActive(_page is Page.TUTORIAL or Page.BACK_KEY or Page.NOTIFICATIONS);
        _bundlesContent.SetActive(_page == Page.BUNDLES);
        _mapsContent.SetActive(_page == Page.MAPS);
        _link.Object.SetActive(_page == Page.LINK);
        if (_page == Page.MAPS) ShowMaps();
        if (_page != Page.LINK) return;
        _link.Value = $"{ApplicationNavigation.DEEP_LINK_SCHEME}://open/";
        _link.Focus();
    }

    public void Update(float dt)
    {
        if (_page == Page.TUTORIAL) _text.Value = Text.Escape(string.Join('\n', _tutorial.Entries));
        if (_page == Page.BACK_KEY) ShowBackButtonMonitor();
        if (_page == Page.NOTIFICATIONS) ShowAllowedNotifications();
        if (_page == Page.BUNDLES) ShowBundles();
    }

    /// <summary>The newest first.</summary>
    void ShowMaps()
    {
        foreach (var map in _config.HexMapsConfig.HexMaps.AsEnumerable().Reverse().Where(map => _maps.Add(map.Id)))
        {
            var cell = _map.Instantiate<DebugCell>(_mapsContent);
            cell.Show(map.Id);
            cell.Subscribe(() =>
            {
                Toggle(Page.MAPS);
                _applicationNavigation.OpenHexMap(new(map.Id, Difficulty.NORMAL));
            });
        }
    }

    void ShowAllowedNotifications()
    {
        var allowed = _windowNotificationsManager.AllowedNotification.Select(type => type.ToString()).Order(StringComparer.Ordinal);
        _text.Value = string.Join(" | ", _notificationSideBar.SuppressNotifications ? allowed : allowed.Prepend("SIDE_BAR"));
    }

    void ShowBackButtonMonitor()
    {
        _backButtonMonitorBuilder.Clear().Append($"AppNav::GoBackEnabled: {_applicationNavigation.GoBackEnabled}\n");
        _backButtonManager.GetDebugLog(_backButtonMonitorBuilder);
        _text.Value = Text.Escape(_backButtonMonitorBuilder.ToString());
    }

    void ShowBundles()
    {
        foreach (var stats in _assetBundleManager.GetStats())
        {
            if (!_bundleElements.TryGetValue(stats.Name, out var element))
            {
                element = _bundleElements[stats.Name] = _bundle.Instantiate<DebugOverlayAssetBundleElement>(_bundlesContent);
                element.Subscribe(() => _assetBundleManager.DebugDumpDetails(stats.Name));
            }
            element.Refresh(stats);
        }
    }
}
