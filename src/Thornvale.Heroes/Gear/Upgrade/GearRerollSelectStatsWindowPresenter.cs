using static Thornvale.Heroes.GearRerollSelectStatsWindow;

namespace Thornvale.Heroes;

public sealed class GearRerollSelectStatsWindowPresenter : WindowPresenter<GearRerollSelectStatsWindow>
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] GearStatRow _main = null!;
    [SceneField] SubstateTable _current = null!, _new = null!;
    [SceneField] ActionButton _confirm = null!;

    public override bool CanDefaultClose => false;

    protected override void Close() { }

    protected override void BindModel()
    {
        base.BindModel();
        _icon.Setup(Model.Gear);
        _name.IDS = LocalizationHelper.GearSlot(Model.Gear.SlotType);
        _main.Setup(Model.Gear.MainStat);
        _current.Setup(Model.CurrentSubStats);
        _new.Setup(Model.NewSubStats);
        DisposeOnUnbind(_current.Button.Subscribe(() => Model.ToggleSubStat(SelectionOption.CURRENT)));
        DisposeOnUnbind(_new.Button.Subscribe(() => Model.ToggleSubStat(SelectionOption.NEW)));
        DisposeOnUnbind(_confirm.Subscribe(Model.ConfirmAction));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => base.UnbindModel();

    void Refresh()
    {
        _current.Selected = Model.SelectSubStat == SelectionOption.CURRENT;
        _new.Selected = Model.SelectSubStat == SelectionOption.NEW;
        _confirm.Interactable = Model.SelectSubStat != SelectionOption.NONE;
    }
}

/// <summary>All lesser statistics of a piece, to choose them as a whole.</summary>
public sealed class SubstateTable : Component
{
    [SceneField] Button _button = null!;
    [SceneField] SceneObject _halo = null!, _mark = null!;
    [SceneField] GearStatRow[] _rows = [];
    [SceneField] LocalizableText _title = null!;
    [SceneField, TextKey] string _titleIds = "";

    protected override void Awake() => _title.IDS = _titleIds;

    public Button Button => _button;
    public bool Selected { set { _halo.SetActive(value); _mark.SetActive(value); } }

    public void Setup(IReadOnlyList<StatisticsModification> stats)
    {
        foreach (var (place, row) in _rows.Index()) row.Setup(stats.ElementAtOrDefault(place));
    }
}
