namespace Thornvale.Arena.Pvp;

public sealed class PvpLeaguesTabPresenter : PanelBase<PvpLeaguesTab>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _loading = null!;
    bool _hasScrolled;

    public override void Initialize() => _list.SetViews<PvpLeagueElementPresenter, PvpLeagueElement>(_row, (row, league) => row.Show(league));

    protected override void BindModel()
    {
        _hasScrolled = false;
        Follow(Model, Refresh);
    }

    /// <summary>The player's own league comes first into sight.</summary>
    void Refresh()
    {
        _loading.SetActive(Model.IsLoading);
        if (Model.IsLoading) return;
        var leagues = Model.LeagueElements;
        _list.SetContent(leagues, league => league.League.Id);
        if (_hasScrolled || leagues.FirstOrDefault(league => league.Player != null) is not { } own) return;
        _hasScrolled = true;
        _list.ScrollTo(own.League.Id);
    }
}
