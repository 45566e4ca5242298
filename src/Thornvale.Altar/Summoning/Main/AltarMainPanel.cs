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
    IAltarTab? _tab;

    /// <param name="tabs">They know the screens that they lead to, and those know this one.</param>
    public AltarMainPanel(Lazy<IEnumerable<IAltarTab>> tabs, BoostStrip boosts, WebContent help, AnalyticsManager analytics, SignalBus signals)
    {
        (Boosts, Help, _analytics, _signals) = (boosts, help, analytics, signals);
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
    }

    void Refresh()
    {
        foreach (var (button, tab) in TabBar.Buttons.Zip(_tabs.Value)) (button.Visible, button.Notification) = (tab.IsVisible, tab.HasNews);
        TabBar.SelectTab(Array.IndexOf(_tabs.Value, Tab));
    }
}
