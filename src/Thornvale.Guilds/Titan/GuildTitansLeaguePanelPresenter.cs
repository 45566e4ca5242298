namespace Thornvale.Guilds;

public sealed class GuildTitansLeaguePanelPresenter : PanelBase<GuildTitansLeaguePanel>, IUpdate
{
    /// <summary>Between one titan and the next.</summary>
    const float Gap = .12f;

    [SceneField] List<DefenseSlotPresenter> _titans = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] GuildTitanLeagueItemPresenter _docked = null!;
    [SceneField] SceneObject _loading = null!, _dock = null!;
    [SceneField] Template _row = null!;
    bool _hasScrolled;

    public override void Initialize() => _list.SetViews<GuildTitanLeagueItemPresenter, GuildTitanTierPotentialRewards>(_row,
        (row, league) => row.Setup(league, Model.IsOwn(league) ? Model.Player : null));

    protected override void BindModel()
    {
        _hasScrolled = false;
        foreach (var (index, (place, titan)) in _titans.Zip(Model.Titans).Index()) place.Refresh(titan, index * Gap);
        Follow(Model, Refresh);
    }

    /// <summary>The guild's own titan comes into sight by itself, and stands below while the list shows others.</summary>
    void Refresh()
    {
        _loading.SetActive(Model.Items.Count == 0);
        _list.SetContent(Model.Items, league => league.Rank);
        if (Model.Own is not { } own) return;
        _docked.Setup(own, Model.Player);
        if (!_hasScrolled) _list.ScrollTo(own.Rank);
        _hasScrolled = true;
    }

    public void Update(float dt) => _dock.SetActive(HasModel && Model.Own is { } own && _list.GetView(own.Rank) == null);
}
