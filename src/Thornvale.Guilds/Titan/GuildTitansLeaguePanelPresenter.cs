using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net.Routes;

namespace Thornvale.Guilds;

public sealed class GuildTitansLeaguePanelPresenter : PanelBase<GuildTitansLeaguePanel>, IUpdate
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] GuildTitanLeagueItemPresenter _docked = null!;
    [SceneField] SceneObject _loading = null!, _dock = null!;
    [SceneField] Template _row = null!;
    bool _hasScrolled;

    public override void Initialize() =>
        _list.SetViews<GuildTitanLeagueItemPresenter, GuildTitanTierPotentialRewards>(_row, (row, league) => row.Setup(league, Model.IsOwn(league)));

    protected override void BindModel()
    {
        _hasScrolled = false;
        Follow(Model, Refresh);
    }

    /// <summary>The guild's own titan comes into sight by itself, and stands below while the list shows others.</summary>
    void Refresh()
    {
        _loading.SetActive(Model.Items.Count == 0);
        _list.SetContent(Model.Items, league => league.Rank);
        if (Model.Own is not { } own) return;
        _docked.Setup(own, isOwn: true);
        if (!_hasScrolled) _list.ScrollTo(own.Rank);
        _hasScrolled = true;
    }

    public void Update(float dt) => _dock.SetActive(HasModel && Model.Own is { } own && _list.GetView(own.Rank) == null);
}
