namespace Thornvale.Guilds.War;

public sealed class GuildWarCastlePanelPresenter : SquadListPanelPresenter<GuildWarCastlePanel>
{
    [SceneField] WarGuildHead _guild = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _guild.Help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_guild.FollowClock());
        base.BindModel();
    }

    protected override void Refresh()
    {
        _guild.Refresh();
        base.Refresh();
    }
}
