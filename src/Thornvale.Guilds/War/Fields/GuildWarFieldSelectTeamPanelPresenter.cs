namespace Thornvale.Guilds.War;

public sealed class GuildWarFieldSelectTeamPanelPresenter : SquadListPanelPresenter<GuildWarFieldSelectTeamPanel>
{
    [SceneField] FieldHead _head = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _head.Help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_head.FollowClock(Model));
        base.BindModel();
    }

    protected override void Refresh()
    {
        _head.Show(Model);
        base.Refresh();
    }
}
