using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds.War;

/// <summary>Who goes to war, with how many squads, and how they fare.</summary>
public sealed class GuildWarMembersPanel(GuildWarService war, GuildWarPointsService points, GuildWarRegisterManager register,
    GuildsService guilds, GuildDetails guild,
    UserDetailsService userDetails, FilterWindowManager filterWindows, WarMemberWindows windows, ToastManager2 toasts, MainLoop loop, WebContent help)
    : SelectableModelBase, IWarPanel, IChanges
{
    /// <summary>Those of whom nothing comes by then are shown all the same.</summary>
    const float LongestWait = 5;

    readonly MembersFilter _filter = new();

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.MEMBERS;
    public WebContent WebContent => help;
    public IReadOnlyList<WarMemberItem> Items { get; private set; } = [];
    public bool IsLoading { get; private set; }
    public int Order { get; private set; }
    public bool FilterApplied => _filter.IsActive;

    public WarPhase Phase => war.CurrentPhase;
    /// <summary>With all that he does in a war a member earns no more for his own chest.</summary>
    public int MostChestPoints => points.GetIndividualChestPoints().TotalLimit;

    public bool IsSignedUp => war.IsGuildRegisteredForWar();
    public bool CanSignUp => !IsSignedUp && war.CanSignUpForWar();
    public bool IsSignUpActionPossible => Phase is WarPhase.UNDEFINED or WarPhase.PRE_SIGN_UP or WarPhase.POST_SIGN_UP && war.HasSignUpPermission();

    public override void Selected()
    {
        help.SetTargetContent(WebViewHelpContent.GUILD_WARS_MEMBERS);
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        IsLoading = !userDetails.AreAllUserDetailsReady(guild.MembersIds);
        Refresh();
        if (IsLoading) StopWaiting().Forget();
        if (Phase == WarPhase.WAR) war.SendRefreshWarStateRequest().Forget();
    }

    async Task StopWaiting()
    {
        var cancel = CancelOnDeselect();
        await loop.Delay(LongestWait);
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
        if (await filterWindows.CreateMembersFilterWindow(_filter).Choose()) Refresh();
    }

    public Task OpenMember(WarMemberItem member) => windows.Open(member.UserId);
    public void ShowChestPoints(WarMemberItem member) => windows.ShowChestPoints(points.GetWarPointsForUser(member.UserId) ?? new());

    public Task<Result> SignUpOrOut() => IsSignedUp ? register.Unregister() : register.Register();

    public async Task EditParticipation(WarMemberItem member)
    {
        var status = member.IsSignedForWar ? MemberParticipationStatus.INACTIVE : MemberParticipationStatus.ACTIVE;
        if (await war.EditMemberParticipationStatus(member.UserId, status) is { Success: false })
            toasts.Show(new Toast { Description = "guild_war.castle.cannot_unregister_player_toast" });
    }

    void Refresh()
    {
        IsLoading = IsLoading && !userDetails.AreAllUserDetailsReady(guild.MembersIds);
        Items = [.. WarMemberOrder.Sort(war.GetMembers().Select(Describe).Where(member => _filter.IsMatchingStatusFilter(member.IsSignedForWar)), Order)];
        OnChange?.Invoke();
    }

    WarMemberItem Describe(GuildWarMember member)
    {
        var isSigned = war.IsMemberParticipating(member.UserId);
        GuildMemberRank? rank = member.HasLeftGuild ? null : member.Rank;
        return new(member.ProfileInfo, member.Power, rank, member.RankGender, war.GetTeamIdsForUser(member.UserId).Count, isSigned)
        {
            AttacksLeft = war.GetAvailableHeroesCount(member.UserId),
            IsCurrentUser = guilds.IsCurrentUser(member.UserId), IsOnline = guilds.IsMemberOnline(member.UserId),
            Stats = Phase == WarPhase.WAR && isSigned ? GetStats(member.UserId) : null,
            ChestPoints = isSigned && Phase is WarPhase.PREPARATION or WarPhase.PLANNING or WarPhase.WAR
                ? points.GetWarPointsForUser(member.UserId)?.GetTotalPointsForChest(MostChestPoints) ?? 0 : null,
            CanEditParticipation = Phase is WarPhase.UNAVAILABLE or WarPhase.PRE_SIGN_UP && member is { Rank: not GuildMemberRank.LEADER, HasLeftGuild: false }
                && guilds.IsActionPossible(GuildAction.EDIT_MEMBER_PARTICIPATION_STATUS),
        };
    }

    WarMemberStats GetStats(int userId)
    {
        var (attack, defence) = points.GetShownPoints(points.GetWarPointsForUser(userId) ?? new());
        return new("guild_war.members.heroes_left", war.GetAvailableHeroesCount(userId), war.GetMaxUniqueHeroesAmount(), attack, defence);
    }
}
