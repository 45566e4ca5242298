using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

public sealed class TrapSelectorWindowPresenter : WindowPresenter<TrapSelectorWindow>
{
    [SceneField] FieldShield _shield = null!;
    [SceneField] LocalizableText _field = null!, _stock = null!, _noTraps = null!;
    [SceneField] SceneObject _traps = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _shop = null!;
    [Inject] GuildWarFieldsService _fields = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<TrapRow> _rows = [];

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        _shield.Show(_fields.GetDisplayIndexForField(Model.Field), isOurs: true);
        _field.IDS = LocalizationHelper.GetWarFieldName(_fields.GetFieldName(Model.Field));
        _stock.SetParameters([_texts.FormatAsNumber(Model.FreeSquads), _texts.FormatAsScope(Model.Stock.Left, Model.Stock.Most)]);
        _noTraps.SetParameters([_texts.FormatAsNumber(Model.Stock.Most)]);
        _noTraps.Object.SetActive(!Model.HasAny);
        _shop.Off = !Model.IsShopOpen;
        DisposeOnUnbind(_shop.Subscribe(Model.OpenShop));
        while (_rows.Count < Model.Traps.Count) _rows.Add(_row.Instantiate<TrapRow>(_traps));
        foreach (var ((trap, left), row) in Model.Traps.Zip(_rows)) row.Setup(trap, left, isChosen: trap.Name == Model.Current, () => Model.Choose(trap.Name, left));
    }
}
