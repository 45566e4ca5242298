using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>The player's guild: its shields of today, its members, and what his rank lets him do with them.</summary>
public sealed class GuildMemberPanel(GuildsService guilds, GuildDetails guild, GuildSettings settings, GuildRulesService rules, MemberWindows windows,
    UserDetailsService userDetails, WindowStack windowStack, ToastManager2 toasts, SignalBus signals, AnalyticsManager analytics,
    Func<GuildCheckInRewardWindow> rewardWindow, Lazy<GuildsScene> scene) : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    public Guild Guild => guild.ToGuild();
    public GuildReward CheckInRewards => guild.CheckInRewards;
    public GuildRulesService Rules => rules;
    public MemberWindows Windows => windows;
    public IReadOnlyList<GuildMember> MembersList { get; private set; } = [];
    /// <summary>The rows offer what the player may do with their members.</summary>
    public bool IsEditingMembers { get; private set; }

    public bool CanCheckIn => Guilds.CanCheckIn;
    public bool IsRewardReady => Guilds.IsCheckInRewardReady;
    public bool CanManageUsers => MembersList.Any(member => member.CanEditRank || member.CanKick);
    public bool CanViewHistory => Guilds.IsActionPossible(GuildAction.VIEW_HISTORY);

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.MEMBER;

    public override void Selected()
    {
        IsEditingMembers = false;
        base.Selected();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(ValidateState));
        analytics.Send(analytics.GamePreparationEvents.GuildView(isInGuild: true));
        ValidateState();
    }

    protected override void ValidateState()
    {
        if (!Guilds.IsInGuild) return;
        MembersList = [.. guild.MembersIds.OrderByDescending(Guilds.MemberOrder).Select(Describe)];
        IsEditingMembers &= CanManageUsers;
        NotifyChanges();
    }

    GuildMember Describe(int userId) => new(Guilds.GetMemberData(userId, guild), Guilds.GetCheckInCount(userId, 1, 2),
        Guilds.IsCurrentUser(userId), Guilds.IsMemberOnline(userId), windows.CanEditRank(userId), windows.CanKick(userId));

    public void ActivateGuildMembersEdit()
    {
        IsEditingMembers = !IsEditingMembers && CanManageUsers;
        NotifyChanges();
    }

    public async Task<Result> CheckInAction()
    {
        if (!CanCheckIn)
        {
            toasts.Show(new Toast { Description = "guild.check_in.toast.already_checked_in" });
            return Result.Ok;
        }
        var checkedIn = await Guilds.CheckIn();
        if (checkedIn.Success) analytics.Send(analytics.GamePreparationEvents.GuildCheckIn(GamePreparationEvents.CheckInType.check_in));
        return checkedIn;
    }

    public Task OpenCheckInWindow() => windowStack.Push(rewardWindow(), CancelOnDeselect());

    /// <summary>What the shields of the members are good for.</summary>
    public Task ExplainShields()
    {
        analytics.Send(analytics.GamePreparationEvents.GuildCheckInInfoView());
        return WindowsHelper.PushInfoWindow(windowStack, "guild.check_in.window.title", "guild.check_in.window.description");
    }

    public Task OpenRules() => rules.Exist ? rules.Show() : rules.Edit();

    public Task OpenHistory() => scene.Value.OpenHistory();

    public Task OpenGuildSettings() => settings.Open();
}
