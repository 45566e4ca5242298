using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>How past wars have ended, one at a time.</summary>
public sealed class GuildWarHistoryPanel(GuildWarService war, WarDates dates, WarMemberWindows members, WindowStack windowStack) : SelectableModelBase, IWarRewardsTab, IChanges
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
    public IReadOnlyList<WarMemberItem> Members => Result == null ? [] : [.. WarMemberOrder.Sort(members.Describe(Result), Order)];
    public int Order { get; private set; }

    public override void Selected()
    {
        (Wars, WarId, Result) = (dates.Read(withCurrent: false), "", null);
        if (Wars.Count > 0) Load(Wars[0].LocationId).Forget();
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
