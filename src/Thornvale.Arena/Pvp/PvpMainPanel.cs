using Thornvale.Arena.Crystalium;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Players;

namespace Thornvale.Arena.Pvp;

/// <summary>The arena with its tabs.</summary>
public sealed class PvpMainPanel : SelectableModelBase, ITabbedPanel
{
    static readonly (PvpTab Tab, string Label, string ReportedAs, WebViewHelpContent Help)[] Tabs =
    [
        (PvpTab.BATTLE, "pvp.tabs.battle", "Battle", WebViewHelpContent.PVP_ARENA),
        (PvpTab.DEFENSE, "pvp.tabs.defense", "Defense", WebViewHelpContent.ARENA_DEFENSE),
        (PvpTab.LEAGUES, "pvp.tabs.leagues", "Leagues", WebViewHelpContent.PVP_LEAGUES),
        (PvpTab.HISTORY, "pvp.tabs.history", "History", WebViewHelpContent.ARENA_HISTORY),
        (PvpTab.RANKING, "pvp.tabs.ranking", "Ranking", WebViewHelpContent.PVP_RANKING),
        (PvpTab.CRYSTALIUM, "pvp.tabs.crystalium", "Crystalium", WebViewHelpContent.CRYSTALIUM),
    ];

    readonly Dictionary<PvpTab, IPvpTab> _panels;
    readonly FeatureGuide _guide;
    readonly FeaturesManager _features;
    readonly AnalyticsManager _analytics;
    readonly YadService _yad;
    readonly SignalBus _signals;
    readonly PvpTabsLesson _lesson;
    readonly BackButtonManager _backButton;

    public PvpMainPanel(IEnumerable<IPvpTab> panels, SignalBus signals, FeatureGuide guide, FeaturesManager features, AnalyticsManager analytics, YadService yad,
        PvpTabsLesson lesson, BackButtonManager backButton, WebContent help)
    {
        (_signals, _guide, _features, _analytics, _yad, _lesson, _backButton, WebContent) = (signals, guide, features, analytics, yad, lesson, backButton, help);
        _panels = panels.ToDictionary(panel => panel.Tab);
        help.SetTargetContent(WebViewHelpContent.PVP_ARENA);
        TabBar = new(index => RequestTab(Tabs[index].Tab), Tabs.Select(tab => tab.Label));
        foreach (var (button, tab) in TabBar.Buttons.Zip(Tabs)) button.Visible = _panels.ContainsKey(tab.Tab);
    }

    public event Action? OnChange;

    public GenericTabBar TabBar { get; }
    public WebContent WebContent { get; }
    public IPvpTab Current => _panels[(PvpTab)TabBar.CurrentTab];
    object ITabbedPanel.Content => Current;

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(ShowNews));
        ShowNews();
        RememberTab();
    }

    /// <summary>Whoever comes back from a fight or from another player finds it as he left it.</summary>
    void RememberTab() => _backButton.SetActiveFeature(ApplicationFeatures.PVP, new PvpSceneParameters { TabId = TabBar.CurrentTab });

    public override void Deselected()
    {
        _lesson.Pause();
        base.Deselected();
    }

    /// <summary>The player sees the tabs.</summary>
    public void Explain() => _lesson.Begin(TabBar);

    void ShowNews()
    {
        foreach (var (tab, panel) in _panels) TabBar.SetNotification((int)tab, panel.HasNews);
    }

    /// <summary>One that is not there leads to the opponents.</summary>
    public void SwitchTab(PvpTab tab)
    {
        TabBar.SelectTab((int)(_panels.ContainsKey(tab) ? tab : PvpTab.BATTLE));
        WebContent.SetTargetContent(Tabs[TabBar.CurrentTab].Help);
        OnChange?.Invoke();
    }

    /// <summary>The player goes there, and comes back there.</summary>
    public void RequestTab(PvpTab tab)
    {
        if (tab == PvpTab.CRYSTALIUM && !_features.IsReached(CrystaliumModule.Crystalium))
        {
            _guide.ShowLocked(CrystaliumModule.Crystalium, ApplicationFeatures.PVP, GamePreparationEvents.ClickSource.PVP).Forget();
            return;
        }
        if (tab == Current.Tab) return;
        SwitchTab(tab);
        RememberTab();
        _yad.ReportAction("tab_switch_pvp").Forget();
        _analytics.Send(_analytics.PvpEvents.TabSwitchPvp(Tabs[(int)tab].ReportedAs));
    }
}
