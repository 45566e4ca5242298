using System.Text;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.DevTools;

/// <summary>What does not fit into a cell of the overlay.</summary>
public sealed class DebugDetails : Component, IUpdate
{
    public enum Page { NONE, TUTORIAL, BACK_KEY, NOTIFICATIONS, BUNDLES, LINK }

    [SceneField] SceneObject _window = null!, _bundlesContent = null!;
    [SceneField] Text _text = null!;
    [SceneField] TextField _link = null!;
    [SceneField] Template _bundle = null!;
    [Inject] BackButtonManager _backButtonManager = null!;
    [Inject] ApplicationNavigation _applicationNavigation = null!;
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] TutorialHistory _tutorial = null!;
    [Inject] WindowNotificationsManager _windowNotificationsManager = null!;
    [Inject] NotificationSideBar _notificationSideBar = null!;
    readonly StringBuilder _backButtonMonitorBuilder = new();
    readonly Dictionary<string, DebugOverlayAssetBundleElement> _bundleElements = [];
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
        _link.Object.SetActive(_page == Page.LINK);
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
