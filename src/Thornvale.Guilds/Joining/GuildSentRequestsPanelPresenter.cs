namespace Thornvale.Guilds;

public sealed class GuildSentRequestsPanelPresenter : PanelBase<GuildSentRequestsPanel>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] SceneObject _loading = null!, _none = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() =>
        _list.SetViews<GuildRequestRow, Guild>(_row, (row, guild) => row.Setup(guild, () => Model.Open(guild), () => Model.CancelRequest(guild)));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _loading.SetActive(Model.Requests == null);
        _none.SetActive(Model.Requests is { Count: 0 });
        _list.SetContent(Model.Requests ?? [], guild => guild.Id);
    }
}
