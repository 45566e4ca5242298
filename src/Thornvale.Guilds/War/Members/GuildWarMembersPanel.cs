using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

/// <summary>Who goes to war, with how many squads, and how they fare.</summary>
public sealed class GuildWarMembersPanel : SelectableModelBase, IWarPanel, IChanges
{
    /// <summary>Those of whom nothing comes by then are shown all the same.</summary>
    const float LongestWait = 5;

    readonly GuildWarService _war;
    readonly GuildWarPointsService _points;
    readonly GuildWarRegisterManager _register;
    readonly GuildsService _guilds;
    readonly GuildDetails _guild;
    readonly UserDetailsService _userDetails;
    readonly FilterWindowManager _filterWindows;
    readonly WarMemberWindows _windows;
    readonly MainLoop _loop;
    readonly MembersFilter _filter = new();

    public GuildWarMembersPanel(GuildWarService war, GuildWarPointsService points, GuildWarRegisterManager register, GuildsService guilds, GuildDetails guild,
        UserDetailsService userDetails, FilterWindowManager filterWindows, WarMemberWindows windows, MainLoop loop, WebContent help)
    {
        (_war, _points, _register, _guilds, _guild, _userDetails) = (war, points, register, guilds, guild, userDetails);
        (_filterWindows, _windows, _loop, WebContent) = (filterWindows, windows, loop, help);
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS_MEMBERS);
    }

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.MEMBERS;
    public WebContent WebContent { get; }
    public IReadOnlyList<WarMemberItem> Items { get; private set; } = [];
    public bool IsLoading { get; private set; }
    public int Order { get; private set; }
    public bool FilterApplied => _filter.IsActive;

    public WarPhase Phase => _war.CurrentPhase;
    public int PointsForChest => _war.GetPointsForIndividualReward();

    public bool IsSignedUp => _war.IsGuildRegisteredForWar();
    public bool CanSignUp => !IsSignedUp && _war.CanSignUpForWar();
    public bool IsSignUpActionPossible => Phase is WarPhase.UNDEFINED or WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP && _war.HasSignUpPermission();

    public override void Selected()
    {
        DisposeOnDeselect(_war.SubscribeForChanges(Refresh));
        IsLoading = !_userDetails.AreAllUserDetailsReady(_guild.MembersIds);
        Refresh();
        if (IsLoading) StopWaiting().Forget();
        if (Phase == WarPhase.WAR) _war.SendRefreshWarStateRequest().Forget();
    }

    async Task StopWaiting()
    {
        var cancel = CancelOnDeselect();
        await _loop.Delay(LongestWait);
        if (cancel.IsCancellationRequested || !IsLoading) return;
        IsLoading = false;
        OnChange?.Invoke();
    }

    public void ChangeSorter(int order)
    {
        Order = order;
        Refresh();
    }

    public async Task OpenFiltersWindow()
    {
        if (await _filterWindows.CreateMembersFilterWindow(_filter).Choose()) Refresh();
    }

    public Task OpenMember(WarMemberItem member) => _windows.Open(member.UserId);
    public void ShowChestPoints(WarMemberItem member) => _windows.ShowChestPoints(_points.GetWarPointsForUser(member.UserId) ?? new());

    public Task<Result> SignUpOrOut() => IsSignedUp ? _register.Unregister() : _register.Register();

    public Task<Result> EditParticipation(WarMemberItem member) =>
        _war.EditMemberParticipationStatus(member.UserId, member.IsSignedForWar ? MemberParticipationStatus.INACTIVE : MemberParticipationStatus.ACTIVE);

    void Refresh()
    {
        IsLoading = IsLoading && !_userDetails.AreAllUserDetailsReady(_guild.MembersIds);
        Items = [.. WarMemberOrder.Sort(_war.GetMembers().Select(Describe).Where(member => _filter.IsMatchingStatusFilter(member.IsSignedForWar)), Order)];
        OnChange?.Invoke();
    }

    WarMemberItem Describe(GuildWarMember member)
    {
        var isSigned = _war.IsMemberParticipating(member.UserId);
        return new(member.ProfileInfo, member.Power, member.HasLeftGuild ? null : member.Rank, member.RankGender, _war.GetTeamIdsForUser(member.UserId).Count, isSigned)
        {
            AttacksLeft = _war.GetAvailableHeroesCount(member.UserId),
            IsCurrentUser = _guilds.IsCurrentUser(member.UserId), IsOnline = _guilds.IsMemberOnline(member.UserId),
            Stats = Phase == WarPhase.WAR && isSigned ? GetStats(member.UserId) : null,
            ChestPoints = isSigned && Phase is WarPhase.PREPARATION or WarPhase.PLANNING or WarPhase.WAR
                ? _points.GetWarPointsForUser(member.UserId)?.GetTotalPointsForChest() ?? 0 : null,
            CanEditParticipation = Phase is WarPhase.UNAVAILABLE or WarPhase.PRE_SIGN_UP && member is { Rank: not GuildMemberRank.LEADER, HasLeftGuild: false }
                && _guilds.IsActionPossible(GuildAction.EDIT_MEMBER_PARTICIPATION_STATUS),
        };
    }

    WarMemberStats GetStats(int userId)
    {
        var points = _points.GetWarPointsForUser(userId) ?? new();
        var (attack, defence) = _points.GetShownPoints(points);
        return new("guild_war.members.heroes_left", _war.GetAvailableHeroesCount(userId), _war.GetMaxUniqueHeroesAmount(), attack, defence);
    }
}
