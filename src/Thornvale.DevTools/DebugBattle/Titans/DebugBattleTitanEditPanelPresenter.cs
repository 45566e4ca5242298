namespace Thornvale.DevTools;

public sealed class DebugBattleTitanEditPanelPresenter : PanelBase<DebugBattleTitanEditPanel>
{
    [SceneField] RecycledRows _titans = null!;
    [SceneField] Template _titan = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _save = null!;

    public override void Initialize() => _titans.SetViews<TitanSlotPresenter, TitanSlot>(_titan, (view, titan) => view.Setup(titan));

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        Follow(Model, Refresh);
    }

    void Refresh() => _titans.SetContent(Model.Titans, titan => titan.Creature.Id);
}
