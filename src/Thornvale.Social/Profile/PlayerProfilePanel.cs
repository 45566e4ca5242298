using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Referrals;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Social.Profile;

/// <summary>The player's own profile. It always opens with himself.</summary>
public sealed class PlayerProfilePanel : SelectableModelBase, IChanges
{
    readonly Dictionary<PlayerProfileTab, IProfileTab> _panels;
    readonly AnalyticsManager _analytics;
    readonly ReferralService _referrals;
    readonly FeatureGuide _guide;

    public PlayerProfilePanel(IEnumerable<IProfileTab> panels, WebContent help, AnalyticsManager analytics, ReferralService referrals, FeatureGuide guide)
    {
        (WebContent, _analytics, _referrals, _guide) = (help, analytics, referrals, guide);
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
        var friends = TabBar.Buttons[(int)PlayerProfileTab.REFERRALS];
        (friends.Visible, friends.Notification) = (_guide.Exists(Destinations.Referrals), _referrals.CanShowNotification());
        TabBar.SelectTab((int)PlayerProfileTab.INFO);
    }

    public void PressTabButton(PlayerProfileTab tab)
    {
        _analytics.Send(_analytics.SettingsEvents.TabSwitchEvent($"{tab}"));
        if (tab == PlayerProfileTab.REFERRALS) // a screen of its own
        {
            _guide.Visit(Destinations.Referrals, _guide.IsOpen(Destinations.Referrals), ApplicationFeatures.PLAYER_PROFILE).Forget();
            return;
        }
        TabBar.SelectTab((int)tab);
        OnChange?.Invoke();
    }
}
