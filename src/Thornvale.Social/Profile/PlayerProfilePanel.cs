using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Referrals;

namespace Thornvale.Social.Profile;

/// <summary>The player's own profile. It always opens with himself.</summary>
public sealed class PlayerProfilePanel(IEnumerable<IProfileTab> panels, WebContent help, AnalyticsManager analytics, ReferralService referrals, FeatureGuide guide,
    ActiveFeaturesService switches, LogicRegistry registry, WindowStack windowStack) : SelectableModelBase, ITabbedPanel
{
    readonly Dictionary<PlayerProfileTab, IProfileTab> _panels = panels.ToDictionary(panel => panel.Tab);

    public event Action? OnChange;

    public GenericTabBar TabBar => field ??= new(index => PressTabButton((PlayerProfileTab)index),
        Enum.GetNames<PlayerProfileTab>().Select(tab => $"profile.tab.{tab.ToLowerInvariant()}"));
    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.PRESTIGE);
    public IProfileTab Content => _panels[(PlayerProfileTab)TabBar.CurrentTab];
    object ITabbedPanel.Content => Content;

    /// <summary>Only with the developer tools.</summary>
    object? DebugLogin => switches.IsFeatureActive(Features.ACCOUNT_DEBUG_LOGOUT) ? registry.Get<object>("DebugLoginWindow") : null;

    public override void Selected()
    {
        foreach (var (index, button) in TabBar.Buttons.Index()) button.Visible = _panels.ContainsKey((PlayerProfileTab)index);
        var friends = TabBar.Buttons[(int)PlayerProfileTab.REFERRALS];
        (friends.Visible, friends.Notification) = (guide.Exists(Destinations.Referrals), referrals.CanShowNotification());
        TabBar.Buttons[(int)PlayerProfileTab.DEBUG_LOGOUT].Visible = DebugLogin != null;
        TabBar.SelectTab((int)PlayerProfileTab.INFO);
    }

    public void PressTabButton(PlayerProfileTab tab)
    {
        if (tab == PlayerProfileTab.DEBUG_LOGOUT)
        {
            if (DebugLogin is { } login) windowStack.Push(login).Forget();
            return;
        }
        analytics.Send(analytics.SettingsEvents.TabSwitchEvent($"{tab}"));
        if (tab == PlayerProfileTab.REFERRALS) // a screen of its own
        {
            guide.Visit(Destinations.Referrals, ApplicationFeatures.PLAYER_PROFILE).Forget();
            return;
        }
        TabBar.SelectTab((int)tab);
        OnChange?.Invoke();
    }
}
