using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Battles.Modes.GuildWar;

public sealed class GuildWarTestBattleTrapsWindowPresenter : WindowPresenter<GuildWarTestBattleTrapsWindow>
{
    [SceneField] SceneObject _traps = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _fight = null!;
    readonly List<TrapRow> _rows = [];

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var old in _rows) old.Object.Destroy();
        _rows.Clear();
        foreach (var trap in Model.Traps)
        {
            var row = _row.Instantiate<TrapRow>(_traps);
            row.Object.Get<Button>()!.Clicked += () => Model.Choose(trap);
            _rows.Add(row);
        }
        DisposeOnUnbind(_fight.Subscribe(Model.StartFight));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (index, row) in _rows.Index()) row.Setup(Model.Traps[index], amount: null, Model.Traps[index].Name == Model.Chosen);
    }
}
