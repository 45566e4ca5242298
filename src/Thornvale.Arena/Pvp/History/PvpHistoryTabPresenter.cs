namespace Thornvale.Arena.Pvp;

public sealed class PvpHistoryTabPresenter : PanelBase<PvpHistoryTab>
{
    [SceneField] TabBarButton _defenses = null!, _attacks = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] EmptyPlace _empty = null!;

    public override void Initialize() => _list.SetViews<PvpHistoryRow, BattleReport>(_row, (row, report) => row.Show(report, Model));

    protected override void BindModel()
    {
        DisposeOnUnbind(_defenses.Subscribe(() => Model.Display(attacks: false)));
        DisposeOnUnbind(_attacks.Subscribe(() => Model.Display(attacks: true)));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        (_defenses.Selected, _attacks.Selected) = (!Model.ShowAttacks, Model.ShowAttacks);
        var reports = Model.Items;
        _list.SetContent(reports, report => report.BattleDetails.BattleId);
        _empty.Object.SetActive(reports.Count == 0);
        _empty.NoteIds = Model.ShowAttacks ? "pvp.history.no_attacks" : "pvp.history.no_defenses";
    }
}
