using Thornvale.Altar.Summoning.Boosts;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Help;

namespace Thornvale.Altar.Summoning.Main;

/// <summary>The altar's list: a tab for scrolls, and one for each other way to a hero.</summary>
public sealed class AltarMainPanel : SelectableModelBase
{
    readonly Lazy<IAltarTab[]> _tabs;
    readonly Lazy<GenericTabBar> _tabBar;
    readonly AnalyticsManager _analytics;
    readonly SignalBus _signals;
    readonly BackButtonManager _back;
    IAltarTab? _tab;

    /// <param name="tabs">They know the screens that they lead to, and those know this one.</param>
    public AltarMainPanel(Lazy<IEnumerable<IAltarTab>> tabs, BoostStrip boosts, WebContent help, AnalyticsManager analytics, SignalBus signals,
        BackButtonManager back)
    {
        (Boosts, Help, _analytics, _signals, _back) = (boosts, help, analytics, signals, back);
        _tabs = new(() => [.. tabs.Value.OrderBy(tab => tab.Page)]);
        _tabBar = new(() => new(TabClicked, _tabs.Value.Select(tab => tab.Label)));
        help.SetTargetContent(WebViewHelpContent.ALTAR);
    }

    public event Action? TabChanged;

    public BoostStrip Boosts { get; }
    public WebContent Help { get; }
    public GenericTabBar TabBar => _tabBar.Value;

    /// <summary>The one that was asked for last; at first the scrolls.</summary>
    public IAltarTab Tab => _tab ?? _tabs.Value[0];

    /// <summary>Leads to it from elsewhere.</summary>
    public AltarSceneParameters Link => new() { TabId = Tab.Page };

    public override void Selected()
    {
        Refresh();
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
    }

    public IAltarTab GetTab(AltarPageIndex page) => Array.Find(_tabs.Value, tab => tab.Page == page && tab.IsVisible) ?? _tabs.Value[0];

    public void RequestTab(IAltarTab tab)
    {
        if (tab.IsScreen)
        {
            tab.Follow(new()).Forget();
            return;
        }
        _tab = tab;
        Refresh();
        TabChanged?.Invoke();
    }

    void TabClicked(int index)
    {
        _analytics.Send(_analytics.PortalEvents.PortalTabSwitchEvent(_tabs.Value[index].Name));
        RequestTab(_tabs.Value[index]);
        if (!_tabs.Value[index].IsScreen) _back.SetActiveFeature(ApplicationFeatures.SCROLLS_ALTAR, Link); // who comes back later finds the tab that he has left
    }

    void Refresh()
    {
        foreach (var (button, tab) in TabBar.Buttons.Zip(_tabs.Value)) (button.Visible, button.Notification) = (tab.IsVisible, tab.HasNews);
        TabBar.SelectTab(Array.IndexOf(_tabs.Value, Tab));
    }
}
