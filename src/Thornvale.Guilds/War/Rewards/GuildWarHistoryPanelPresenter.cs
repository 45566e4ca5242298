namespace Thornvale.Guilds.War;

public sealed class GuildWarHistoryPanelPresenter : PanelBase<GuildWarHistoryPanel>
{
    [SceneField] DropdownPresenter _wars = null!;
    [SceneField] SceneObject _content = null!, _loading = null!;
    [SceneField] TitleRibbon _outcome = null!;
    [SceneField] WarEffortComponent _guilds = null!;
    [SceneField] WarResultSummary _summary = null!;
    [SceneField] ActionButton _rewards = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() => _members.SetViews<WarMemberRow, WarMemberItem>(_row, (row, member) => row.Show(member, new(Model.OpenMember)));

    protected override void BindModel()
    {
        _wars.Setup("", Model.WarChoices);
        _sort.Setup("", [.. WarMemberOrder.Choices.Index().Select(choice => new DropdownChoice(choice.Item, () => Model.ChangeSorter(choice.Index)))], Model.Order);
        DisposeOnUnbind(_rewards.Subscribe(Model.OpenRewards));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        if (Model.WarId.Length == 0) _wars.SetHeadElement(-1);
        _loading.SetActive(Model.IsLoading);
        _content.SetActive(Model.Result != null);
        if (Model.Result is not { } result) return;
        _outcome.TitleIds = WarResultSummary.GetTitle(result);
        _guilds.Setup(result);
        _summary.Setup(result);
        _members.SetContent(Model.Members, member => member.UserId);
    }
}
