namespace Thornvale.Guilds.War;

public sealed class GuildWarUsersSummaryWindowPresenter : WindowPresenter<GuildWarUsersSummaryWindow>
{
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() => _members.SetViews<WarMemberRow, WarMemberItem>(_row, (row, member) => row.Show(member, new(Model.OpenMember)));

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        _members.SetContent(Model.MembersInfo, member => member.UserId);
    }
}
