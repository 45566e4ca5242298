namespace Thornvale.Altar.Summoning.Chances;

public sealed class MercySystemInfoWindowPresenter : WindowPresenter<MercySystemInfoWindow>
{
    [SceneField] SceneObject _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _back = null!;
    [Inject] GameConfig _config = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_back.Subscribe(Model.Close));
        foreach (var item in _config.MercySystemConfig) _row.Instantiate<MercySystemTableRow>(_rows).Setup(item);
    }

    protected override void UnbindModel()
    {
        foreach (var row in _rows.Children.ToArray()) row.Destroy();
    }
}
