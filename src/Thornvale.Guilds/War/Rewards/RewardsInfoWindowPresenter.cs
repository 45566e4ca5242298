namespace Thornvale.Guilds.War;

public sealed class RewardsInfoWindowPresenter : WindowPresenter<RewardsInfoWindow>
{
    [SceneField] ActionButton _confirm = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
    }
}
