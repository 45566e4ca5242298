using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A short list below the icon that was pressed.</summary>
public sealed class UnlockedAwakeRiftsWindowPresenter : PanelCanvas<UnlockedAwakeRiftsWindow>, IWindowOptions
{
    [SceneField] SceneObject _rifts = null!;
    [SceneField] Template _rift = null!;
    readonly Dictionary<string, UnlockedAwakeRiftPresenter> _rows = [];

    public bool TransparentCurtain => true;

    protected override void BindModel()
    {
        this.HangBelowPressed(-20);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => Keep([]);

    void Refresh()
    {
        Keep([.. Model.UnlockedRifts.Select(rift => rift.Config)]);
        foreach (var rift in Model.UnlockedRifts)
        {
            if (!_rows.TryGetValue(rift.Config, out var row))
            {
                _rows[rift.Config] = row = _rift.Instantiate<UnlockedAwakeRiftPresenter>(_rifts);
                row.Setup(rift.Config, Model.GetStarDusts(rift));
                var model = Model;
                row.Subscribe(() => model.RiftClickedAction(rift.Config));
            }
            row.TimeToClose = Model.TimeToClose(rift);
        }
    }

    void Keep(string[] maps)
    {
        foreach (var gone in _rows.Keys.Except(maps).ToArray())
            if (_rows.Remove(gone, out var row)) row.Object.Destroy();
    }
}
