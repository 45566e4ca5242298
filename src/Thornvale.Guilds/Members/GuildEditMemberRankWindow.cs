using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Guilds;

/// <summary>Gives a member another rank, as far as there is room in it. The leader can hand over his own.</summary>
public sealed class GuildEditMemberRankWindow(MemberData member, GuildDetails guild, GuildsService guilds, IUserAccount account, UserDetailsService userDetails,
    WindowStack windowStack, ToastManager2 toasts, LocalizationManager texts, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public string Username => member.UserDetailsBaseInfo.Username;
    public GuildMemberRank SelectedRank { get; private set; } = member.Rank;
    public Gender SelectedRankGender { get; private set; } = member.RankGender;
    public bool HasChanged => SelectedRank != member.Rank || SelectedRankGender != member.RankGender;

    GuildMemberRank PlayersRank => guilds.GetCurrentMemberDetails()?.Rank ?? default;

    public override void Selected() => Report(SetGuildRankAction.View, member.RankGender, member.Rank);

    public (int Count, int Limit) GetRankUsage(GuildMemberRank rank) =>
        (guild.MembersDetails.Values.Count(other => other.Rank == rank), guilds.GetRankInfo(rank).Limit);

    public string GetMemberNamesFor(GuildMemberRank rank) => string.Join(", ", guild.MembersDetails.Where(other => other.Value.Rank == rank)
        .Select(other => userDetails.GetUserDetails(other.Key, UserDetails.Sections.BaseInfo).BaseInfo!.Username));

    /// <summary>A member is moved from a rank that the player may give to another such one.</summary>
    public bool CanEditRank(GuildMemberRank rank) => guilds.IsActionPossible(GuildAction.GRANT_RANK, rank);

    public bool IsFull(GuildMemberRank rank)
    {
        var (count, limit) = GetRankUsage(rank);
        return rank != GuildMemberRank.LEADER && rank != member.Rank && limit > 0 && count >= limit;
    }

    public void SelectRank(GuildMemberRank rank)
    {
        if (IsFull(rank))
        {
            analytics.Send(analytics.GamePreparationEvents.ReachedGuildRankLimit(rank, member.UserId, member.Rank, account.UserId, PlayersRank));
            var (count, limit) = GetRankUsage(rank);
            toasts.Show(new Toast { Description = "guild.edit_rank.limit_toast", DescriptionParameters = [TitleOf(rank), $"{count}", $"{limit}"] });
            return;
        }
        SelectedRank = rank;
        OnChange?.Invoke();
    }

    public void SwitchGender()
    {
        SelectedRankGender = SelectedRankGender == Gender.MALE ? Gender.FEMALE : Gender.MALE;
        OnChange?.Invoke();
    }

    public async Task<Result> ConfirmRankChange()
    {
        var handsOver = SelectedRank == GuildMemberRank.LEADER;
        if (handsOver && !await WantsToHandOver()) return Result.Ok;
        Report(SetGuildRankAction.Change, SelectedRankGender, SelectedRank);
        var changed = await guilds.ChangeMemberRank(member.UserId, SelectedRank, SelectedRankGender, swapRank: handsOver);
        if (!changed.Success) return changed;
        toasts.Show(new Toast { Description = "guild.edit_rank.success_toast", DescriptionParameters = [Text.Escape(Username), TitleOf(SelectedRank)] });
        await Close();
        return changed;
    }

    public Task Close() => windowStack.Close(this);

    async Task<bool> WantsToHandOver()
    {
        Report(AdminTransmissionAction.View);
        var question = new GenericContentWindow(windowStack)
        {
            Title = "guild.leader_change.title", Content = member,
            Message = "guild.leader_change.description", MessageParameters = [Text.Escape(Username), TitleOf(SelectedRank)],
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default("guild.leader_change.confirm"),
        };
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return false;
        Report(AdminTransmissionAction.Transfer);
        return true;
    }

    void Report(SetGuildRankAction action, Gender gender, GuildMemberRank rank) =>
        analytics.Send(analytics.GamePreparationEvents.SetGuildRank(action, member.UserId, gender, rank, account.UserId, PlayersRank));
    void Report(AdminTransmissionAction action) =>
        analytics.Send(analytics.GamePreparationEvents.AdminTransmission(action, member.UserId, member.Rank, account.UserId));

    string TitleOf(GuildMemberRank rank) => texts.GetText(LocalizationHelper.GetGuildRankLabel(rank, SelectedRankGender));
}
