using System.Numerics;

namespace Thornvale.Arena.Crystalium;

public sealed class PvpCrystaliumLevelUpInfoWindowPresenter : WindowPresenter<PvpCrystaliumLevelUpInfoWindow>
{
    const float Scroll = .5f;
    /// <summary>So many levels are in sight at once.</summary>
    const float InSight = 8.5f;

    [SceneField] PvpCrystaliumLevelUpHeader _header = null!;
    [SceneField] ActionButton _cancelButton = null!, _upgradeButton = null!;
    [SceneField] ScrollView _contentView = null!;
    [SceneField] SceneObject _levels = null!;
    [SceneField] Template _row = null!;
    readonly List<PvpCrystaliumInfoRow> _rows = [];

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancelButton.Subscribe(Model.Close));
        DisposeOnUnbind(_upgradeButton.Subscribe(Model.Upgrade));
        _header.Setup(Model.Current);
        while (_rows.Count < Model.Levels.Count) _rows.Add(_row.Instantiate<PvpCrystaliumInfoRow>(_levels));
        foreach (var (index, row) in _rows.Index()) row.Object.SetActive(index < Model.Levels.Count);
        Model.OnChange += Refresh;
        Fill();
        _contentView.NormalizedPosition = new(0, PlaceOfCurrent);
    }

    protected override void UnbindModel() => Model.OnChange -= Refresh;

    /// <summary>With the level that the player has near the top.</summary>
    float PlaceOfCurrent => 1 - Math.Clamp((Model.Current.Level - 1) / Math.Max(1, Model.Levels.Count - InSight), 0, 1);

    void Refresh()
    {
        Fill();
        _contentView.ScrollTo(new Vector2(0, PlaceOfCurrent), Scroll);
    }

    void Fill()
    {
        foreach (var ((level, cost), row) in Model.Levels.Zip(_rows)) row.Setup(level, cost, Model.Current.Level + 1);
    }
}
