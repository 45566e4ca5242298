namespace Thornvale.Arena.Pvp;

public sealed class PvpMainPanelPresenter : TabbedPanelPresenter<PvpMainPanel>
{
    public override void Activate()
    {
        base.Activate();
        Model.Explain();
    }
}
