namespace Thornvale.Arena.Pvp;

public sealed class PvpRankingTabPresenter : PanelBase<PvpRankingTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] PvpRankingRow _own = null!;
    [SceneField] SceneObject _loading = null!;

    public override void Initialize() =>
        _list.SetViews<PvpRankingRow, SimpleOpponentInfo>(_row, (row, player) => row.Show(player, () => Model.ShowEnemyDetails(player)));

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _loading.SetActive(Model.LoadingRanking);
        _list.SetContent(Model.LoadingRanking ? [] : Model.Items, player => player.ProfileInfo.UserId);
        _own.Show(Model.Own, null);
    }
}
