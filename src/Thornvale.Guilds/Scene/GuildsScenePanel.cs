using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Client.Contracts.Guilds.GuildsScenePanelTab;

namespace Thornvale.Guilds;

/// <summary>The guild with its tabs. Players without one see where to find one.</summary>
public sealed class GuildsScenePanel : SelectableModelBase, IChanges
{
    static readonly (GuildsScenePanelTab Tab, string Label)[] Tabs =
    [
        (LIST, "guild.tabs.list"), (SENT_REQUESTS, "guild.tabs.requests"), (CREATE, "guild.tabs.create"), (MEMBER, "guild.tabs.members"), (TITAN, "guild.tabs.titan"),
        (RANKING, "guild.tabs.ranking"), (RECEIVED_REQUESTS, "guild.tabs.requests"), (TITAN_REWARDS_INDIVIDUAL, "guild.tabs.own_rewards"),
        (TITAN_REWARDS_GUILD, "guild.tabs.guild_rewards"), (TITANS_LEAGUES, "guild.tabs.league"),
    ];

    readonly IReadOnlyList<IGuildPanel> _panels;
    readonly GuildTabs _tabs;
    readonly GuildsService _guilds;
    readonly InGameNotifications _news;
    readonly SignalBus _signals;

    public GuildsScenePanel(IEnumerable<IGuildPanel> panels, GuildTabs tabs, GuildsService guilds, Gamestate gamestate, SignalBus signals, WebContent help, GuildChatBar chatBar)
    {
        (_panels, _tabs, _guilds, _news, _signals, WebContent) = ([.. panels], tabs, guilds, gamestate.NotificationCollection, signals, help);
        ChatBar = chatBar.Bar;
        help.SetTargetContent(WebViewHelpContent.GUILDS);
        TabBar = new(index => _tabs.Switch(Tabs[index].Tab), Tabs.Select(tab => tab.Label));
    }

    public event Action? OnChange;

    public WebContent WebContent { get; }
    public GenericTabBar TabBar { get; }
    public ChatBar ChatBar { get; }
    /// <summary>Where banners are, it would cover them.</summary>
    public bool HasChat => _tabs.Current is not (CREATE or TITANS_LEAGUES);
    public bool GuildSynchronized => _guilds.IsGuildSynchronized;
    public IGuildPanel Content => _panels.FirstOrDefault(panel => panel.Shows(_tabs.Current)) ?? _panels[0];

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Validate));
        _tabs.Changed += Refresh;
        _guilds.OnGuildDataChanged += Validate;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            _tabs.Changed -= Refresh;
            _guilds.OnGuildDataChanged -= Validate;
        }));
        Refresh();
    }

    /// <summary>Who has joined a guild, or was thrown out, sees so at once.</summary>
    void Validate()
    {
        if (_tabs.Validate(_tabs.Current) != _tabs.Current) _tabs.Switch(_tabs.Current);
        else Refresh();
    }

    void Refresh()
    {
        foreach (var (button, (tab, _)) in TabBar.Buttons.Zip(Tabs))
            (button.Visible, button.Notification) = (IsVisible(tab) && _panels.Any(panel => panel.Shows(tab)), HasNews(tab));
        TabBar.SelectTab(Array.FindIndex(Tabs, tab => tab.Tab == _tabs.Current));
        OnChange?.Invoke();
    }

    bool IsVisible(GuildsScenePanelTab tab) => GuildTabs.IsAboutRewards(tab)
        ? GuildTabs.IsAboutRewards(_tabs.Current) && (tab != TITANS_LEAGUES || _guilds.BetterTitansRewardsInfoEnabled)
        : !GuildTabs.IsAboutRewards(_tabs.Current) && tab switch
        {
            LIST or SENT_REQUESTS or CREATE => !_guilds.IsInGuild,
            MEMBER or TITAN => _guilds.IsInGuild,
            RECEIVED_REQUESTS => _guilds.CanManageJoinRequests,
            _ => true,
        };

    bool HasNews(GuildsScenePanelTab tab) => tab switch
    {
        MEMBER => _guilds.IsInGuild && (_guilds.CanCheckIn || _guilds.IsCheckInRewardReady),
        TITAN => _guilds.IsRaidBossRewardReady || _news.Has(NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY),
        RECEIVED_REQUESTS => _guilds.HasNewJoinRequest,
        _ => false,
    };
}
