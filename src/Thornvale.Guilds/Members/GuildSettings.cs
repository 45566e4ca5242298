using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds;

/// <summary>What the player is in his guild, and the ways to change or to leave it.</summary>
public sealed class GuildSettings(GuildsService guilds, GuildDetails guild, GuildWarService war, GuildTabs tabs, GuildCreatePanel looks,
    LocalizationManager texts, WindowStack windowStack, AnalyticsManager analytics)
{
    public async Task Open()
    {
        if (guilds.GetCurrentMemberDetails() is not { } player) return;
        var since = guilds.GetMemberData(guild.MembersIds.First(guilds.IsCurrentUser), guild).UserDetailsBaseInfo.CurrentGuildJoinRequestTimestamp;
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "guild.settings.title",
            Content = new GuildNotice(guild.Banner, guild.Name, texts.GetText("guild.settings.member",
                texts.GetText(LocalizationHelper.GetGuildRankLabel(player.Rank, player.RankGender)), texts.FormatAsPrettyDate(since))),
            Option1 = ButtonConfigHelper.Quit("guild.buttons.leave"),
            Option2 = guilds.IsActionPossible(GuildAction.EDIT_GUILD) ? ButtonConfigHelper.Default("guild.buttons.edit") : null,
        });
        if (answer == ConfirmWindow2.ActionType.OPTION_1) await Leave();
        else if (answer == ConfirmWindow2.ActionType.OPTION_2) looks.Edit();
    }

    /// <summary>Computed players don't keep a guild that somebody has founded.</summary>
    bool EndsWithPlayer => guilds.IsCurrentUser(guild.AdminUserId) && guild.MembersIds.All(id => id <= 0 || guilds.IsCurrentUser(id));

    /// <summary>Whoever leaves then has no place in it any more, not even when he comes back.</summary>
    bool IsAtWar => war.CurrentPhase is > WarPhase.PRE_SIGN_UP and < WarPhase.FINISHED && war.IsParticipating();

    public async Task Leave()
    {
        var question = ConfirmWindow2.Create(windowStack, "guild.windows.leave_prompt_label",
            EndsWithPlayer ? "guild.windows.leave_and_end_description" : IsAtWar ? "guild.windows.leave_war_description" : "guild.windows.leave_prompt_description",
            ButtonConfigHelper.EmptyCancel("guild.button.cancel"), ButtonConfigHelper.Quit("guild.buttons.confirm_leave"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        var left = await guilds.LeaveGuild();
        if (!left.Success)
        {
            await WindowsHelper.PushErrorWindow(windowStack, left.Error);
            return;
        }
        analytics.Send(analytics.GamePreparationEvents.GuildLeave());
        tabs.Switch(GuildsScenePanelTab.LIST);
    }
}
