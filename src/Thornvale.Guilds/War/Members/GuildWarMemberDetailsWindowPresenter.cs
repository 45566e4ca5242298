namespace Thornvale.Guilds.War;

public sealed class GuildWarMemberDetailsWindowPresenter : WindowPresenter<GuildWarMemberDetailsWindow>
{
    [SceneField] MemberCard _member = null!;
    [SceneField] Text _activity = null!;
    [SceneField] LocalizableText _count = null!;
    [SceneField] RecycledRows _squads = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _noSquads = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    public override void Initialize() => _squads.SetViews<WarSquadRow, WarSquadItem>(_row, (row, squad) => row.Show(squad));

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        var member = Model.Member;
        _member.Setup(member.ProfileInfo, member.Power, member.HasLeftGuild ? null : member.Rank, member.RankGender, clicked: null);
        _count.SetParameters([_texts.FormatAsScope(Model.Squads.Count, Model.MaxSquads)]);
        _noSquads.SetActive(Model.Squads.Count == 0);
        _squads.SetContent(Model.Squads, squad => squad.Key);
        _activity.Color = Model.IsOnline ? Palette.Positive : Palette.TextSoft;
        DisposeOnUnbind(_clock.Subscribe(Tick));
        Tick(_clock.CurrentServerTime);
    }

    void Tick(long now) => _activity.Value = Model.IsOnline ? _texts.GetText("player.online")
        : Model.Member.LastActivityTimestamp == 0 ? ""
        : _texts.GetText("player.last_activity", _texts.FormatAsTimer(Math.Max(1, now - Model.Member.LastActivityTimestamp), 3));
}
