using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;

namespace Thornvale.Guilds.War;

/// <summary>How past wars have ended, one at a time.</summary>
public sealed class GuildWarHistoryPanel(GuildWarService war, GuildsService guilds, WarDates dates, WarMemberWindows members, WindowStack windowStack) : SelectableModelBase, IWarRewardsTab, IChanges
{
    public event Action? OnChange;

    /// <summary>Leads to the chests of a war.</summary>
    public Action<string>? ShowRewards { get; set; }

    public List<WarHistory> Wars { get; private set; } = [];
    public List<DropdownChoice> WarChoices => dates.Describe(Wars, warId => Load(warId).Forget());
    /// <summary>The war that is shown or on its way.</summary>
    public string WarId { get; private set; } = "";
    public bool IsLoading { get; private set; }
    public WarResultData? Result { get; private set; }

    /// <summary>Those of the player's guild who took part, also when they have left since.</summary>
    public IReadOnlyList<WarMemberItem> Members => [.. WarMemberOrder.Sort((Result?.UsersResults ?? []).Where(user => user.Member != null).Select(Describe), Order)];
    public int Order { get; private set; }

    public override void Selected()
    {
        (Wars, WarId, Result) = (dates.Read(withCurrent: false), "", null);
        if (Wars.Count > 0) Load(Wars[0].LocationId).Forget();
    }

    WarMemberItem Describe(GuildGetWarResultMessage.UserResult user)
    {
        var (member, points, details) = (user.Member!, user.UserPointsType, guilds.GetMemberDetails(user.Member!.UserId));
        return new(member.Profile, member.Score.TeamPower, details?.Rank, details?.RankGender ?? default, user.SquadsCount, IsSignedForWar: true)
        {
            IsCurrentUser = guilds.IsCurrentUser(member.UserId),
            Stats = new("guild_war.history.heroes_used", user.HeroesUsedCount, war.GetMaxUniqueHeroesAmount(), points.OffensePoints, points.DefensePoints, points.GetTotalPointsForChest()),
        };
    }

    public void ChangeSorter(int order)
    {
        Order = order;
        OnChange?.Invoke();
    }

    public Task OpenMember(WarMemberItem member) => members.Open(member.UserId);

    public void OpenRewards() => ShowRewards?.Invoke(WarId);

    /// <summary>Only the war that was chosen last is shown, whenever the answers come.</summary>
    async Task Load(string warId)
    {
        if (warId == WarId) return;
        var cancel = CancelOnDeselect();
        (WarId, IsLoading, Result) = (warId, true, null);
        OnChange?.Invoke();
        var reply = await war.GetWarResult(warId, isLatest: false);
        if (cancel.IsCancellationRequested || warId != WarId) return;
        (IsLoading, Result) = (false, reply.Data);
        if (!reply.Success) WarId = ""; // it can be chosen again
        OnChange?.Invoke();
        if (!reply.Success) await WindowsHelper.PushErrorWindow(windowStack, reply.Error);
    }
}
