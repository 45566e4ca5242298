namespace Thornvale.Guilds;

public sealed class GuildRankingPanelPresenter : PanelBase<GuildRankingPanel>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() =>
        _list.SetViews<GuildRankingRow, (int Place, Guild Guild)>(_row, (row, entry) => row.Setup(entry.Place, entry.Guild, () => Model.Open(entry.Guild)));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _loading.SetActive(Model.IsLoading);
        _list.SetContent([.. Model.Top100.Index()], entry => entry.Item.Id);
    }
}
