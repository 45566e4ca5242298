namespace Thornvale.Shop.Offers.Sets;

public sealed class SetSelectionWindowPresenter : WindowPresenter<SetSelectionWindow>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _confirm = null!;

    public override bool CanDefaultClose => false;
    protected override void Close() => Model.Close();

    public override void Initialize() => _list.SetViews<SetSelectionRow, string>(_row, (row, set) => row.Setup(set, set == Model.Selected, () => Model.Select(set)));

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirm.Subscribe(Model.Save));
        Follow(Model, () =>
        {
            _list.SetContent([.. Model.Sets], set => set);
            _confirm.Interactable = Model.HasSelectedSet;
        });
        _list.ScrollTo(Model.Selected);
    }

    protected override void UnbindModel() => _list.Clear();
}
