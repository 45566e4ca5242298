using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Guilds;

/// <summary>The player's guild: its shields of today, its members, and what his rank lets him do with them.</summary>
public sealed class GuildMemberPanel(GuildsService guilds, GuildDetails guild, GuildTabs tabs, GuildRulesService rules, MemberWindows windows, UserDetailsService userDetails,
    LocalizationManager texts, WindowStack windowStack, ToastManager2 toasts, SignalBus signals, AnalyticsManager analytics, Func<GuildCheckInRewardWindow> rewardWindow,
    Lazy<GuildsScene> scene) : GuildPanelBase(guilds, userDetails), IGuildPanel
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

    GuildMember Describe(int userId) => new(Guilds.GetMemberData(userId, guild), Guilds.GetCheckInCount(userId, 1, 2), Guilds.IsCurrentUser(userId), Guilds.IsMemberOnline(userId),
        windows.CanEditRank(userId), windows.CanKick(userId));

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

    public Task OpenRules() => rules.Exist ? rules.Show() : rules.Edit();

    public Task OpenHistory() => scene.Value.OpenHistory();

    public async Task OpenGuildSettings()
    {
        if (Guilds.GetCurrentMemberDetails() is not { } player) return;
        var since = MembersList[0].Data.UserDetailsBaseInfo.CurrentGuildJoinRequestTimestamp;
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "guild.settings.title",
            Content = new GuildNotice(guild.Banner, guild.Name,
                texts.GetText("guild.settings.member", texts.GetText(LocalizationHelper.GetGuildRankLabel(player.Rank, player.RankGender)), texts.FormatAsPrettyDate(since))),
            Option1 = ButtonConfigHelper.Quit("guild.buttons.leave"),
            Option2 = Guilds.IsActionPossible(GuildAction.EDIT_GUILD) ? ButtonConfigHelper.Default("guild.buttons.edit") : null,
        });
        if (answer == ConfirmWindow2.ActionType.OPTION_1) await Leave();
        else if (answer == ConfirmWindow2.ActionType.OPTION_2) tabs.Switch(GuildsScenePanelTab.CREATE);
    }

    /// <summary>Computed players don't keep a guild that somebody has founded.</summary>
    bool EndsWithPlayer => Guilds.IsCurrentUser(guild.AdminUserId) && guild.MembersIds.All(id => id <= 0 || Guilds.IsCurrentUser(id));

    async Task Leave()
    {
        var question = ConfirmWindow2.Create(windowStack, "guild.windows.leave_prompt_label", EndsWithPlayer ? "guild.windows.leave_and_end_description" : "guild.windows.leave_prompt_description",
            ButtonConfigHelper.EmptyCancel("guild.button.cancel"), ButtonConfigHelper.Quit("guild.buttons.confirm_leave"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        var left = await Guilds.LeaveGuild();
        if (!left.Success)
        {
            await WindowsHelper.PushErrorWindow(windowStack, left.Error);
            return;
        }
        analytics.Send(analytics.GamePreparationEvents.GuildLeave());
        tabs.Switch(GuildsScenePanelTab.LIST);
    }
}
