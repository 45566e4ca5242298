namespace Thornvale.Arena.Dragons;

public sealed class DragonLevelsInfoWindowPresenter : WindowPresenter<DragonLevelsInfoWindow>
{
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _okButton = null!;

    public override void Initialize() => _rows.SetViews<DragonLevelRow, DragonConfig.StatsData>(_row, (row, stats) => row.Setup(stats, Model.CurrentLevel));

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_okButton.Subscribe(Model.Close));
        _rows.SetContent(Model.LevelInfos, stats => stats.Level);
    }

    /// <summary>The window has its size: the dragon's own level comes into view.</summary>
    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        _rows.ScrollTo(Model.CurrentLevel);
        await base.Show(previous, cancel);
    }
}
