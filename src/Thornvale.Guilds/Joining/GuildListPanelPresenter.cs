namespace Thornvale.Guilds;

public sealed class GuildListPanelPresenter : PanelBase<GuildListPanel>
{
    [SceneField] TextField _name = null!;
    [SceneField] SignButton _search = null!, _clear = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] ActionButton _quickJoin = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] SceneObject _loading = null!, _hint = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() =>
        _list.SetViews<GuildRow, Guild>(_row, (row, guild) => row.Setup(guild, () => Model.Open(guild)));

    protected override void BindModel()
    {
        _name.Value = Model.SearchingName;
        DisposeOnUnbind(_name.Subscribe(name =>
        {
            Model.SearchingName = name.Trim();
            _hint.SetActive(name.Length == 0);
        }));
        DisposeOnUnbind(_name.SubscribeSubmit(_ => Model.SearchAction()));
        DisposeOnUnbind(_search.Subscribe(Model.SearchAction));
        DisposeOnUnbind(_clear.Subscribe(() =>
        {
            _name.Value = Model.SearchingName = "";
            return Model.SearchAction();
        }));
        _sort.Setup("guild.guild_list.sort.title",
        [
            new("guild.guild_list.sort.none", () => Model.SortAction(GuildSortBy.NONE)),
            new("guild.guild_list.sort.power", () => Model.SortAction(GuildSortBy.POWER)),
            new("guild.guild_list.sort.member_count", () => Model.SortAction(GuildSortBy.MEMBER_COUNT)),
        ], (int)Model.SortBy);
        _quickJoin.Object.SetActive(Model.CanQuickJoin);
        DisposeOnUnbind(_quickJoin.Subscribe(Model.OpenQuickJoin));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loading.SetActive(Model.IsLoading);
        _hint.SetActive(_name.Value.Length == 0);
        _list.SetContent(Model.FilteredGuilds, guild => guild.Id);
    }
}
