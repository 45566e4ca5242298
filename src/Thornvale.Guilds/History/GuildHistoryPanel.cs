using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>What each member has done for the guild today, yesterday and in the last week.</summary>
public sealed class GuildHistoryPanel(GuildsService guilds, GuildDetails guild, UserDetailsService userDetails, WindowStack windowStack, SignalBus signals,
    AnalyticsManager analytics, GuildChatBar chatBar) : GuildPanelBase(guilds, userDetails)
{
    /// <summary>The days of each tab: the first one and the one before which it ends. Day 1 is today.</summary>
    static readonly (GuildHistoryPanelTab Tab, string Label, int FromDay, int ToDay)[] Tabs =
    [
        (GuildHistoryPanelTab.TODAY, "guild.history.today", 1, 2), (GuildHistoryPanelTab.YESTERDAY, "guild.history.yesterday", 2, 3),
        (GuildHistoryPanelTab.LAST_WEEK, "guild.history.week", 1, 7),
    ];

    public GenericTabBar TabBar => field ??= new(SwitchTab, Tabs.Select(tab => tab.Label));
    public ChatBar ChatBar { get; } = chatBar.Bar;
    public IReadOnlyList<GuildHistoryRow> Items { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(ValidateState));
        base.Selected();
        SwitchTab(TabBar.CurrentTab);
    }

    public Task OpenTitanDamageWindow(int userId)
    {
        analytics.Send(analytics.GamePreparationEvents.GuildHistoryDetailsView(userId));
        return windowStack.Push(new MemberFightsWindow(windowStack, Titans(1, int.MaxValue), userId), CancelOnDeselect());
    }

    void SwitchTab(int tab)
    {
        analytics.Send(analytics.GamePreparationEvents.GuildHistoryView(Tabs[tab].Tab));
        TabBar.SelectTab(tab);
        ValidateState();
    }

    protected override void ValidateState()
    {
        if (!Guilds.IsInGuild) return;
        var (_, _, from, to) = Tabs[TabBar.CurrentTab];
        var fights = Titans(from, to).SelectMany(titan => titan.FightHistory.AllItemsEnumerable)
            .Where(fight => fight.EndTimestamp > 0).ToLookup(fight => fight.PlayerId);
        Items =
        [
            .. guild.MembersIds.OrderByDescending(Guilds.MemberOrder).Select(id => new GuildHistoryRow(Guilds.GetMemberData(id, guild),
                Guilds.GetCheckInCount(id, from, to), fights[id].Count(), fights[id].Sum(fight => fight.TitanReceiveDamage))),
        ];
        NotifyChanges();
    }

    /// <summary>There was one each day.</summary>
    IEnumerable<RaidBoss> Titans(int fromDay, int toDay)
    {
        if (fromDay == 1 && guild.RaidBoss is { } present) yield return present;
        var past = guild.RaidBossHistory.AllItems;
        if (toDay > 2) foreach (var titan in past.Skip(Math.Max(0, past.Count - (toDay - fromDay)))) yield return titan;
    }
}

/// <param name="CheckIns">Shields.</param>
/// <param name="Keys">One for each fight.</param>
public sealed record GuildHistoryRow(MemberData Member, int CheckIns, int Keys, long TitanDamage);
