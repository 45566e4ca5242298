using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using static Thornvale.Client.Contracts.Guilds.GuildsScenePanelTab;

namespace Thornvale.Guilds;

/// <summary>The guild with its tabs. Players without one see where to find one.</summary>
public sealed class GuildsScenePanel(IEnumerable<IGuildPanel> panels, GuildTabs tabs, GuildsService guilds, Gamestate gamestate, SignalBus signals, WebContent help,
    GuildChatBar chatBar) : SelectableModelBase, IChanges
{
    static readonly (GuildsScenePanelTab Tab, string Label)[] Tabs =
    [
        (LIST, "guild.tabs.list"), (SENT_REQUESTS, "guild.tabs.requests"), (CREATE, "guild.tabs.create"),
        (MEMBER, "guild.tabs.members"), (TITAN, "guild.tabs.titan"), (RANKING, "guild.tabs.ranking"), (RECEIVED_REQUESTS, "guild.tabs.requests"),
        (TITAN_REWARDS_INDIVIDUAL, "guild.tabs.own_rewards"), (TITAN_REWARDS_GUILD, "guild.tabs.guild_rewards"), (TITANS_LEAGUES, "guild.tabs.league"),
    ];

    readonly IReadOnlyList<IGuildPanel> _panels = [.. panels];
    readonly InGameNotifications _news = gamestate.NotificationCollection;

    public event Action? OnChange;

    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.GUILDS);
    public GenericTabBar TabBar => field ??= new(index => tabs.Switch(Tabs[index].Tab), Tabs.Select(tab => tab.Label));
    public ChatBar ChatBar { get; } = chatBar.Bar;
    /// <summary>Where banners are, it would cover them.</summary>
    public bool HasChat => tabs.Current is not (CREATE or TITANS_LEAGUES);
    public bool GuildSynchronized => guilds.IsGuildSynchronized;
    public IGuildPanel Content => _panels.FirstOrDefault(panel => panel.Shows(tabs.Current)) ?? _panels[0];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Validate));
        tabs.Changed += Refresh;
        guilds.OnGuildDataChanged += Validate;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            tabs.Changed -= Refresh;
            guilds.OnGuildDataChanged -= Validate;
        }));
        Validate();
    }

    /// <summary>Who has joined a guild, or was thrown out, sees so at once.</summary>
    void Validate()
    {
        if (tabs.Validate(tabs.Current) != tabs.Current) tabs.Switch(tabs.Current);
        else Refresh();
    }

    void Refresh()
    {
        foreach (var (button, (tab, _)) in TabBar.Buttons.Zip(Tabs))
            (button.Visible, button.Notification) = (IsVisible(tab) && _panels.Any(panel => panel.Shows(tab)), HasNews(tab));
        TabBar.SelectTab(Array.FindIndex(Tabs, tab => tab.Tab == tabs.Current));
        OnChange?.Invoke();
    }

    bool IsVisible(GuildsScenePanelTab tab) => GuildTabs.IsAboutRewards(tab)
        ? GuildTabs.IsAboutRewards(tabs.Current) && (tab != TITANS_LEAGUES || guilds.BetterTitansRewardsInfoEnabled)
        : !GuildTabs.IsAboutRewards(tabs.Current) && tab switch
        {
            LIST or SENT_REQUESTS or CREATE => !guilds.IsInGuild,
            MEMBER or TITAN => guilds.IsInGuild,
            RECEIVED_REQUESTS => guilds.CanManageJoinRequests,
            _ => true,
        };

    bool HasNews(GuildsScenePanelTab tab) => tab switch
    {
        MEMBER => guilds.IsInGuild && (guilds.CanCheckIn || guilds.IsCheckInRewardReady),
        TITAN => guilds.IsRaidBossRewardReady || _news.Has(NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY),
        RECEIVED_REQUESTS => guilds.HasNewJoinRequest,
        _ => false,
    };
}
