namespace Thornvale.Guilds;

public sealed class GuildHistoryPanelPresenter : PanelBase<GuildHistoryPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] ChatMiniBarPresenter _chatBar = null!;
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _member = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.ChatBar, _chatBar);
        RegisterPresenter(model => model.TabBar, _tabBar);
        _members.SetViews<GuildHistoryRowPresenter, GuildHistoryRow>(_member, (view, row) => view.Setup(row, () => Model.OpenTitanDamageWindow(row.Member.UserId)));
    }

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh() => _members.SetContent(Model.Items, row => row.Member.UserId);
}
