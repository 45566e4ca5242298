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
        foreach (var _ in Model.Traps) _rows.Add(_row.Instantiate<TrapRow>(_traps));
        DisposeOnUnbind(_fight.Subscribe(Model.StartFight));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (trap, row) in Model.Traps.Zip(_rows)) row.Setup(trap, amount: null, trap.Name == Model.Chosen, () => Model.Choose(trap));
    }
}
