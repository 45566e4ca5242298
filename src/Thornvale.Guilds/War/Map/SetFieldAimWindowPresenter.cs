namespace Thornvale.Guilds.War;

public sealed class SetFieldAimWindowPresenter : WindowPresenter<SetFieldAimWindow>
{
    [SceneField] SceneObject _aims = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _clear = null!, _save = null!;
    readonly List<(FieldAimType Aim, AimRow Row)> _rows = [];

    protected override void Close() => Model.Close().Forget();

    public override void Initialize()
    {
        foreach (var aim in Enum.GetValues<FieldAimType>().Where(aim => aim != FieldAimType.NONE))
        {
            var row = _row.Instantiate<AimRow>(_aims);
            row.Setup(aim, chosen => Model.Choose(chosen));
            _rows.Add((aim, row));
        }
    }

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_clear.Subscribe(() => Model.Choose(FieldAimType.NONE)));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (aim, row) in _rows) row.Selected = aim == Model.Chosen;
        _clear.Interactable = Model.Chosen != FieldAimType.NONE;
    }
}
