using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Guilds.War;

public sealed class TrapSelectorWindowPresenter : WindowPresenter<TrapSelectorWindow>
{
    [SceneField] SceneObject _traps = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _shop = null!;
    [Inject] GuildWarsFeature _feature = null!;
    readonly List<TrapRow> _rows = [];

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        _shop.Object.SetActive(_feature.Exists(GuildWarsFeaturePanel.SHOP));
        DisposeOnUnbind(_shop.Subscribe(Model.OpenShop));
        while (_rows.Count < Model.Traps.Count) _rows.Add(_row.Instantiate<TrapRow>(_traps));
        foreach (var ((trap, left), row) in Model.Traps.Zip(_rows)) row.Setup(trap, left, isChosen: trap.Name == Model.Current, () => Model.Choose(trap.Name));
    }
}
