using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Guilds.War;

public sealed class TrapSelectorPanelPresenter : PanelBase<TrapSelectorPanel>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _trap = null!;
    [SceneField] Text _squad = null!;
    [SceneField] SceneObject _none = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _save = null!, _shop = null!;
    readonly Dictionary<TrapRow, Trap> _shown = [];

    public override void Initialize() => _list.SetViews<TrapRow, Trap>(_trap, Show);

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.GoBack));
        DisposeOnUnbind(_save.Subscribe(Model.Save));
        DisposeOnUnbind(_shop.Subscribe(Model.OpenShop));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _squad.Value = Text.Escape(Model.SquadName);
        _list.SetContent(Model.AllTraps, trap => trap.Name);
        _none.SetActive(!Model.HasAnyTraps);
        _shop.Object.SetActive(!Model.HasAnyTraps);
        _save.Object.SetActive(Model.HasAnyTraps);
        _save.Off = !Model.CanSave;
    }

    void Show(TrapRow row, Trap trap)
    {
        if (!_shown.ContainsKey(row)) row.Object.Get<Button>()!.Clicked += () => Model.Choose(_shown[row]);
        _shown[row] = trap;
        row.Setup(trap, Model.GetAmount(trap), trap.Name == Model.Chosen);
    }
}
