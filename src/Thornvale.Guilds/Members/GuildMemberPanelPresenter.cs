namespace Thornvale.Guilds;

public sealed class GuildMemberPanelPresenter : PanelBase<GuildMemberPanel>
{
    [SceneField] GuildHeader _header = null!;
    [SceneField] GuildMemberCheckInPanel _checkIn = null!;
    [SceneField] SignButton _editMembers = null!, _settings = null!;
    [SceneField] ActionButton _rules = null!, _history = null!;
    [SceneField] SceneObject _rulesNews = null!;
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _member = null!;
    [Inject] IServerClock _clock = null!;

    public override void Initialize() =>
        _members.SetViews<GuildMemberDetailedTile, GuildMember>(_member, (tile, member) => tile.Setup(member, Model, _clock.CurrentServerTime));

    protected override void BindModel()
    {
        DisposeOnUnbind(_editMembers.Subscribe(Model.ActivateGuildMembersEdit));
        DisposeOnUnbind(_settings.Subscribe(Model.OpenGuildSettings));
        DisposeOnUnbind(_rules.Subscribe(Model.OpenRules));
        DisposeOnUnbind(_history.Subscribe(Model.OpenHistory));
        DisposeOnUnbind(_clock.Subscribe(now => _members.ForEachView((_, view) => view.Object.Get<GuildMemberDetailedTile>()!.Tick(now))));
        _checkIn.Reset();
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _header.Setup(Model.Guild);
        _checkIn.Setup(Model);
        _editMembers.Object.SetActive(Model.CanManageUsers);
        _rules.Object.SetActive(Model.Rules.Exist || Model.Rules.CanEdit);
        _rulesNews.SetActive(Model.Rules.HasNews);
        _history.Object.SetActive(Model.CanViewHistory);
        _members.SetContent(Model.MembersList, member => member.Data.UserId);
    }
}
