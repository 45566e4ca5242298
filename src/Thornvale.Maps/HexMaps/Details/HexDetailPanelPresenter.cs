namespace Thornvale.Maps.HexMaps.Details;

/// <summary>Shows the selected place in a frame that can be closed.</summary>
public abstract class HexDetailPanelPresenter<T> : PanelBase<T> where T : HexDetailPanel
{
    [SceneField] WindowFrame _frame = null!;

    protected WindowFrame Frame => _frame;

    protected abstract void Refresh();

    protected override void BindModel()
    {
        _frame.CloseClicked += Model.CloseAction;
        DisposeOnUnbind(new GenericDisposable(() => _frame.CloseClicked -= Model.CloseAction));
        Follow(Model, Refresh);
    }
}
