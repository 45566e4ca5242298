namespace Thornvale.Altar.Summoning.Fusion;

public sealed class MultipleIngredientsWindowPresenter : WindowPresenter<MultipleIngredientsWindow>
{
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _cancel = null!, _confirm = null!;

    public override void Initialize() => _rows.SetViews<MultipleIngredientsRowPresenter, object>(_row, (row, place) => row.Show(Model, (int)place));

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _rows.Clear();

    void Refresh()
    {
        _confirm.Interactable = Model.IsComplete;
        _rows.SetContent([.. Enumerable.Range(0, Model.Ingredients.Count).Cast<object>()], place => place);
    }
}
