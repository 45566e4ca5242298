using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Profile;

/// <summary>The player's own profile. It always opens with himself.</summary>
public sealed class PlayerProfilePanel : SelectableModelBase, IChanges
{
    readonly Dictionary<PlayerProfileTab, IProfileTab> _panels;
    readonly AnalyticsManager _analytics;

    public PlayerProfilePanel(IEnumerable<IProfileTab> panels, WebContent help, AnalyticsManager analytics)
    {
        (WebContent, _analytics) = (help, analytics);
        help.SetTargetContent(WebViewHelpContent.PRESTIGE);
        _panels = panels.ToDictionary(panel => panel.Tab);
        TabBar = new(index => PressTabButton((PlayerProfileTab)index), Enum.GetNames<PlayerProfileTab>().Select(tab => $"profile.tab.{tab.ToLowerInvariant()}"));
    }

    public event Action? OnChange;

    public GenericTabBar TabBar { get; }
    public WebContent WebContent { get; }
    public IProfileTab Content => _panels[(PlayerProfileTab)TabBar.CurrentTab];

    public override void Selected()
    {
        foreach (var (index, button) in TabBar.Buttons.Index()) button.Visible = _panels.GetValueOrDefault((PlayerProfileTab)index) is { IsVisible: true };
        TabBar.SelectTab((int)PlayerProfileTab.INFO);
    }

    public void PressTabButton(PlayerProfileTab tab)
    {
        TabBar.SelectTab((int)tab);
        _analytics.Send(_analytics.SettingsEvents.TabSwitchEvent($"{tab}"));
        OnChange?.Invoke();
    }
}
