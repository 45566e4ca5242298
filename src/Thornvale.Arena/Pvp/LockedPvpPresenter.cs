namespace Thornvale.Arena.Pvp;

public sealed class LockedPvpPresenter : PanelBase<LockedPvp>
{
    [SceneField] WebContentPresenter _help = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);
}
