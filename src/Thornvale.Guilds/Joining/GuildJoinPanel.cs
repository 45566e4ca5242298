using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>A look into another guild, with the door below: to join it, to ask for it, or to take the question back.</summary>
public sealed class GuildJoinPanel(GuildTabs tabs, GuildsService guilds, GuildNotices notices, GuildRulesService rules, Gamestate gamestate,
    UserDetailsService userDetails, MemberWindows memberWindows, SignalBus signals, AnalyticsManager analytics,
    ApplicationNavigation navigation, ToastManager2 toasts) : SelectableModelBase, IGuildPanel, IChanges
{
    const string Pending = "Pending", Rejected = "Rejected";
    bool _viewOnly, _waits;

    CustomButton Door => field ??= new(GoThrough, new(), () => toasts.Show(new Toast { Description = "guild.join.rejected" }));

    public event Action? OnChange;

    public Guild Guild { get; private set; } = new();
    /// <summary>Nothing until they have come.</summary>
    public IReadOnlyList<MemberData>? MembersList { get; private set; }
    public CustomActionBottomBar BottomBar => field ??= new(ApplicationFeatures.GUILDS, navigation, analytics, Door);

    string Status => gamestate.GuildMembershipStatus.Statuses.GetValueOrDefault(Guild.Id)?.Status ?? "";

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.JOIN;

    /// <param name="viewOnly">The player only looks at it.</param>
    public void Open(Guild guild, bool viewOnly = false)
    {
        SetState(guild, viewOnly);
        tabs.Switch(GuildsScenePanelTab.JOIN);
    }

    /// <summary>Somebody has sent the player here.</summary>
    public async Task Find(string guildId)
    {
        var list = await guilds.GetGuildsList();
        if (list.Data?.Find(guild => guild.Id == guildId) is { } found) SetState(found, viewOnly: false);
    }

    void SetState(Guild guild, bool viewOnly) => (Guild, MembersList, _viewOnly, _waits) = (guild, null, viewOnly, false);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        userDetails.OnUserDetailsUpdated += Update;
        DisposeOnDeselect(new GenericDisposable(() => userDetails.OnUserDetailsUpdated -= Update));
        analytics.Send(analytics.GamePreparationEvents.GuildView(guilds.IsInGuild));
        Refresh();
        Load().Forget();
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var members = await guilds.GetGuildDetails(Guild.Id, cancel);
        if (cancel.IsCancellationRequested) return;
        MembersList = members.Data ?? [];
        Refresh();
    }

    public Task OpenUserInfoWindow(MemberData member) => memberWindows.OpenProfile(member.UserId);

    void Update(int userId, UserDetails details)
    {
        if (MembersList?.FirstOrDefault(member => member.UserId == userId) is { } member) member.Update(details);
        else if (userId != Guild.AdminId) return;
        OnChange?.Invoke();
    }

    void Refresh()
    {
        var isPending = Status == Pending;
        if (_waits && gamestate.ClanId == Guild.Id) tabs.Switch(GuildsScenePanelTab.MEMBER); // they have just let him in
        _waits = isPending;
        // Whether there is room, the server says: computed members make way for people.
        (Door.Config.Visible, Door.Config.Enabled) = (!_viewOnly && !guilds.IsInGuild, Status != Rejected);
        Door.Config.Label = isPending ? "guild.requests.cancel" : Guild.Type == GuildType.Open ? "guild.buttons.join_guild" : "guild.buttons.join_closed_guild";
        Door.Config.Appearance = isPending ? ButtonConfig.AppearanceType.NEGATIVE : ButtonConfig.AppearanceType.PURCHASE;
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    Task<Result> GoThrough() => Status == Pending ? Cancel(Guild.Id) : Join();

    public async Task<Result> Cancel(string guildId)
    {
        var cancelled = await guilds.CancelGuildRequest(guildId);
        if (cancelled.Success) analytics.Send(analytics.GamePreparationEvents.GuildCancelRequest());
        Refresh();
        return cancelled;
    }

    async Task<Result> Join()
    {
        var guild = Guild;
        var joined = await guilds.JoinGuild(guild.Id);
        if (joined.Error?.Name == GuildsService.MaxAmountOfMembers)
        {
            (guild.MembersCount, guild.HasRoom) = (guild.MaxMembers, false);
            Refresh();
            await notices.ShowFull(guild);
            return Result.Ok;
        }
        if (!joined.Success)
        {
            await notices.ShowRefused(guild, joined.Error.Message);
            Refresh();
            return Result.Ok;
        }
        if (gamestate.ClanId == guild.Id)
        {
            analytics.Send(analytics.GamePreparationEvents.GuildJoin(quickJoin: false));
            await notices.ShowJoined(guild.Banner, guild.Name);
            tabs.Switch(GuildsScenePanelTab.MEMBER);
            await rules.Show();
        }
        else
        {
            analytics.Send(analytics.GamePreparationEvents.GuildJoinRequest());
            await notices.ShowRequestSent(guild);
        }
        return Result.Ok;
    }
}
