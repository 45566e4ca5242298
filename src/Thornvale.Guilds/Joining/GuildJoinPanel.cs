using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Guilds;

/// <summary>A look into another guild, with the door below: to join it, to ask for it, or to take the question back.</summary>
public sealed class GuildJoinPanel : SelectableModelBase, IGuildPanel, IChanges
{
    const string Pending = "Pending", Rejected = "Rejected";
    readonly GuildTabs _tabs;
    readonly GuildsService _guilds;
    readonly GuildNotices _notices;
    readonly GuildRulesService _rules;
    readonly Gamestate _gamestate;
    readonly UserDetailsService _userDetails;
    readonly MemberWindows _memberWindows;
    readonly SignalBus _signals;
    readonly AnalyticsManager _analytics;
    readonly CustomButton _door;
    bool _viewOnly, _waits;

    public GuildJoinPanel(GuildTabs tabs, GuildsService guilds, GuildNotices notices, GuildRulesService rules, Gamestate gamestate, UserDetailsService userDetails,
        MemberWindows memberWindows, SignalBus signals,
        AnalyticsManager analytics, ApplicationNavigation navigation, ToastManager2 toasts)
    {
        (_tabs, _guilds, _notices, _rules, _gamestate, _userDetails, _memberWindows, _signals, _analytics) =
            (tabs, guilds, notices, rules, gamestate, userDetails, memberWindows, signals, analytics);
        _door = new(GoThrough, new(), () => toasts.Show(new Toast { Description = Status == Rejected ? "guild.join.rejected" : "guild.windows.full" }));
        BottomBar = new(ApplicationFeatures.GUILDS, navigation, analytics, _door);
    }

    public event Action? OnChange;

    public Guild Guild { get; private set; } = new();
    /// <summary>Nothing until they have come.</summary>
    public IReadOnlyList<MemberData>? MembersList { get; private set; }
    public CustomActionBottomBar BottomBar { get; }
    public bool CanJoin => GuildComparer.HasRoom(Guild) && Status is not (Pending or Rejected);

    string Status => _gamestate.GuildMembershipStatus.Statuses.GetValueOrDefault(Guild.Id)?.Status ?? "";

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.JOIN;

    /// <param name="viewOnly">The player only looks at it.</param>
    public void Open(Guild guild, bool viewOnly = false)
    {
        SetState(guild, viewOnly);
        _tabs.Switch(GuildsScenePanelTab.JOIN);
    }

    /// <summary>Somebody has sent the player here.</summary>
    public async Task Find(string guildId)
    {
        var list = await _guilds.GetGuildsList();
        if (list.Data?.Find(guild => guild.Id == guildId) is { } found) SetState(found, viewOnly: false);
    }

    void SetState(Guild guild, bool viewOnly) => (Guild, MembersList, _viewOnly, _waits) = (guild, null, viewOnly, false);

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        _userDetails.OnUserDetailsUpdated += Update;
        DisposeOnDeselect(new GenericDisposable(() => _userDetails.OnUserDetailsUpdated -= Update));
        _analytics.Send(_analytics.GamePreparationEvents.GuildView(_guilds.IsInGuild));
        Refresh();
        Load().Forget();
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var members = await _guilds.GetGuildDetails(Guild.Id, cancel);
        if (cancel.IsCancellationRequested) return;
        MembersList = members.Data ?? [];
        Refresh();
    }

    public Task OpenUserInfoWindow(MemberData member) => _memberWindows.OpenProfile(member.UserId);

    void Update(int userId, UserDetails details)
    {
        if (MembersList?.FirstOrDefault(member => member.UserId == userId) is { } member) member.Update(details);
        else if (userId != Guild.AdminId) return;
        OnChange?.Invoke();
    }

    void Refresh()
    {
        var isPending = Status == Pending;
        if (_waits && _gamestate.ClanId == Guild.Id) _tabs.Switch(GuildsScenePanelTab.MEMBER); // they have just let him in
        _waits = isPending;
        (_door.Config.Visible, _door.Config.Enabled) = (!_viewOnly && !_guilds.IsInGuild, isPending || CanJoin);
        _door.Config.Label = isPending ? "guild.requests.cancel" : Guild.Type == GuildType.Open ? "guild.buttons.join_guild" : "guild.buttons.join_closed_guild";
        _door.Config.Appearance = isPending ? ButtonConfig.AppearanceType.NEGATIVE : ButtonConfig.AppearanceType.PURCHASE;
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    Task<Result> GoThrough() => Status == Pending ? Cancel(Guild.Id) : Join();

    public async Task<Result> Cancel(string guildId)
    {
        var cancelled = await _guilds.CancelGuildRequest(guildId);
        if (cancelled.Success) _analytics.Send(_analytics.GamePreparationEvents.GuildCancelRequest());
        Refresh();
        return cancelled;
    }

    async Task<Result> Join()
    {
        var guild = Guild;
        var joined = await _guilds.JoinGuild(guild.Id);
        if (joined.Error?.Name == GuildsService.MaxAmountOfMembers)
        {
            guild.MembersCount = guild.MaxMembers;
            Refresh();
            await _notices.ShowFull(guild);
            return Result.Ok;
        }
        if (!joined.Success)
        {
            await _notices.ShowRefused(guild, joined.Error.Message);
            Refresh();
            return Result.Ok;
        }
        if (_gamestate.ClanId == guild.Id)
        {
            _analytics.Send(_analytics.GamePreparationEvents.GuildJoin(quickJoin: false));
            await _notices.ShowJoined(guild.Banner, guild.Name);
            _tabs.Switch(GuildsScenePanelTab.MEMBER);
            await _rules.Show();
        }
        else
        {
            _analytics.Send(_analytics.GamePreparationEvents.GuildJoinRequest());
            await _notices.ShowRequestSent(guild);
        }
        return Result.Ok;
    }
}
