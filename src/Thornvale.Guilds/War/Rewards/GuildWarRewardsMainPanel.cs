using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>What wars have brought: chests, past wars, and the ranking of all guilds.</summary>
public sealed class GuildWarRewardsMainPanel : SelectableModelBase, IWarPanel, ITabbedPanel
{
    public const int REWARDS = 0, HISTORY = 1, RANKING = 2;
    /// <summary>Leads to the chests, whichever tab was open last.</summary>
    public const string NewestWar = "";

    readonly IWarRewardsTab[] _tabs;
    readonly GuildWarService _war;
    readonly ToastManager2 _toasts;
    readonly BackButtonManager _back;

    public GuildWarRewardsMainPanel(GuildWarRewardsPanel rewards, GuildWarHistoryPanel history, GuildWarRankingPanel ranking, GuildWarService war, ToastManager2 toasts,
        BackButtonManager back, WebContent help)
    {
        (_tabs, _war, _toasts, _back, WebContent) = ([rewards, history, ranking], war, toasts, back, help);
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS_REWARDS);
        TabBar = new(tab => ChangeTab(tab), "guild_war.rewards.tab", "guild_war.history.tab", "guild_war.ranking.tab");
        history.ShowRewards = war => ChangeTab(REWARDS, war);
    }

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.REWARDS;
    public WebContent WebContent { get; }
    public GenericTabBar TabBar { get; }
    public IWarRewardsTab Content => _tabs[TabBar.CurrentTab];
    object ITabbedPanel.Content => Content;

    /// <param name="parameters">The id of a war, whose chests are shown, or another tab; otherwise the last one is still open.</param>
    public void Setup(object? parameters)
    {
        var warId = parameters as string;
        if (warId != null) TabBar.SelectTab(REWARDS);
        else if (parameters is int tab) TabBar.SelectTab(tab);
        _tabs[REWARDS].Setup(warId ?? NewestWar);
    }

    public override void Selected()
    {
        DisposeOnDeselect(_war.SubscribeForChanges(Refresh));
        Refresh();
    }

    void ChangeTab(int tab, string warId = NewestWar)
    {
        if (tab == TabBar.CurrentTab) return;
        if (tab == HISTORY && _war.IsGuildWarHistoryEmpty())
        {
            _toasts.Show(new Toast { Description = _war.CurrentPhase == WarPhase.WAR ? "guild_war.rewards.history_toast_war" : "guild_war.rewards.history_toast" });
            return;
        }
        _tabs[tab].Setup(warId);
        TabBar.SelectTab(tab);
        _back.SetActiveFeature(ApplicationFeatures.GUILD_WAR, new GuildWarsSceneParameters(Panel, tab == REWARDS ? warId : tab)); // who returns finds it as it is
        OnChange?.Invoke();
    }

    void Refresh() => TabBar.SetNotification(REWARDS, _war.HasReward);
}
