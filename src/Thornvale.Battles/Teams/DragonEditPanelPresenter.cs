using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

public sealed class DragonEditPanelPresenter : PanelBase<DragonEditPanel>
{
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] Template _dragon = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _save = null!;
    readonly Dictionary<DragonButton, DragonData> _shown = [];

    public override void Initialize()
    {
        RegisterPresenter(model => model.Help, _help);
        _list.SetViews<DragonButton, DragonData>(_dragon, Show);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        Model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChanged -= Refresh;

    void Refresh() => _list.SetContent(Model.Dragons, dragon => dragon.DragonConfigId!);

    void Show(DragonButton button, DragonData dragon)
    {
        if (!_shown.ContainsKey(button))
        {
            var tap = button.Object.Get<LongPressButton>()!;
            tap.Clicked += () => Model.Select(_shown[button]);
            tap.LongPressed += () => Model.ShowDragon(_shown[button]).Forget();
        }
        _shown[button] = dragon;
        button.Setup(dragon);
        button.Selected = dragon.Unlocked && dragon.DragonId == Model.SelectedDragonId;
    }
}
